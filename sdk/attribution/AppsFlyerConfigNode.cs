using Palvane.Config;

namespace Palvane.Attribution;

public class AppsFlyerConfigNode : ConfigNode
{
    public const string NodeKey = "appsFlyer";

    public string devKey = "";
    public bool startAutomatically = true;
    public bool startRequiresCustomUserId;
    public bool useAdRevenueConnector = true;
    public bool debugMode;
    public bool adRevenueConnectorSandbox;

    public override string Key => NodeKey;
}
