namespace Game;

public enum DebugValueType
{
    MARKETING_BUILD = 0,
    HUD_ENABLED = 1,
    TELEPORT_ENABLED = 2,

    /// <summary>Number of flags.</summary>
    LENGTH = 3,
}
