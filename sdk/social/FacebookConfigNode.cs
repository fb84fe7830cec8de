/*
 * Holds the SDK's settings, which FacebookService reads under the key "facebook" and passes to
 * Init.
 */
using Palvane.Config;

namespace Palvane.Facebook;

public class FacebookConfigNode : ConfigNode
{
    public const string NodeKey = "facebook";

    public string appId = "";
    public string clientToken = "";
    public bool initializeAutomatically;
    public bool cookie;
    public bool status = true;
    public bool xfbml;

    public override string Key => NodeKey;
}
