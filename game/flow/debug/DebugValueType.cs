namespace Game;

public enum DebugValueType
{
    MARKETING_BUILD = 0,
    HUD_ENABLED = 1,
    TELEPORT_ENABLED = 2,

    /// <summary>Number of debug flags. Not a flag itself.</summary>
    LENGTH = 3,
}
