namespace Game;

/// <summary>Popups that can appear after a run, when the main scene has been reloaded.</summary>
public enum PopupTypeEnum
{
    None = 0,
    RateMe = 1,
    BonusLevel = 3,
    FortuneWheel = 4,
}
