export function MultipleProductsScreen() {
  return null
}
