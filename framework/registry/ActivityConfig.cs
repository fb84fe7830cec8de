using Palvane.Config;

namespace Palvane;

public class ActivityConfig : ConfigNode
{
    public const string NodeKey = "activityConfig";

    /// <summary>Name of the state that the state machine enters during an activity.</summary>
    public string? activityStateKey = "activity";

    public override string Key => NodeKey;
}
