/*
 * Fixes the value type to string for DataCommands.SetStringProperty.
 */
namespace Palvane;

public class SetStringPropertyParam : SetPropertyParam<string>;
