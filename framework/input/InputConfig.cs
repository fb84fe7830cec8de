using Palvane.Config;

namespace Palvane.Input;

public class InputConfig : ConfigNode
{
    public const string NodeKey = "inputConfig";

    public bool createEventSystem = true;

    public override string Key => NodeKey;
}
