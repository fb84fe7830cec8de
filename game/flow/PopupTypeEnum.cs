namespace Game;

/// <summary>Popups that can appear after the next reload.</summary>
public enum PopupTypeEnum
{
    None = 0,
    RateMe = 1,
    BonusLevel = 3,
    FortuneWheel = 4,
}
