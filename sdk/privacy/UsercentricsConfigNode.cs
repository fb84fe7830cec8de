using Palvane.Config;

namespace Palvane.Privacy;

public class UsercentricsConfigNode : ConfigNode
{
    public const string NodeKey = "usercentrics";

    public string settingsId = "";
    public string ruleSetId = "";
    public UsercentricsPopupLayout popupLayout;

    /// <summary>Whether the game is paused while a consent screen is visible.</summary>
    public bool shouldPauseEngine = true;

    public UsercentricsLoggerLevel loggerLevel;

    /// <summary>Whether the first consent screen is shown even if the consent platform does not require it.</summary>
    public bool forcePopupDisplay;

    public override string Key => NodeKey;
}
