using Palvane.Config;

namespace Palvane.Privacy;

public class UsercentricsConfigNode : ConfigNode
{
    public const string NodeKey = "usercentrics";

    public string settingsId = "";
    public string ruleSetId = "";
    public UsercentricsPopupLayout popupLayout;

    /// <summary>The game stands still while a layer shows.</summary>
    public bool shouldPauseEngine = true;

    public UsercentricsLoggerLevel loggerLevel;

    /// <summary>Shows the first layer although the platform would not need to.</summary>
    public bool forcePopupDisplay;

    public override string Key => NodeKey;
}
