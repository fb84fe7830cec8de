/*
 * Fixes the value type to bool for DataCommands.SetBoolProperty.
 */
namespace Palvane;

public class SetBoolPropertyParam : SetPropertyParam<bool>;
