using Palvane.Config;

namespace Palvane.Privacy;

public class UsercentricsConfigNode : ConfigNode
{
    public const string NodeKey = "usercentrics";

    public string settingsId = "";
    public string ruleSetId = "";
    public UsercentricsPopupLayout popupLayout;

    /// <summary>Pauses the game while a consent screen is visible.</summary>
    public bool shouldPauseEngine = true;

    public UsercentricsLoggerLevel loggerLevel;

    /// <summary>Shows the first consent screen even if the platform does not require it.</summary>
    public bool forcePopupDisplay;

    public override string Key => NodeKey;
}
