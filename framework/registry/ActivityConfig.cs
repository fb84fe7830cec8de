using Palvane.Config;

namespace Palvane;

public class ActivityConfig : ConfigNode
{
    public const string NodeKey = "activityConfig";

    /// <summary>The state that the state machine enters for the activity.</summary>
    public string? activityStateKey = "activity";

    public override string Key => NodeKey;
}
