using Palvane.Config;

namespace Palvane.Firebase;

public class FirebaseRemoteConfigConfigNode : ConfigNode
{
    public const string NodeKey = "core_firebaseRemoteConfig";

    /// <summary>Key of the remote value that patches the framework's configuration.</summary>
    public string? coreDiffKey = "CORE_CONFIG_DIFF";

    public override string Key => NodeKey;
}
