namespace Game;

/// <summary>Which editions share a rule of the result page.</summary>
internal static class ResultEditions
{
    /// <summary>The run's points grow with the level, and after a win the last scores are quick.</summary>
    public static readonly EditionSet PaysByLevel = new(11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);

    public static readonly EditionSet PlainVideoReward = new(11, 15, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 32, 33, 34, 35, 36);

    public static readonly EditionSet GivesMultiplierAtUnlock = new(MultiProjectTypeEnum.Elmaric, MultiProjectTypeEnum.Gostrel);

    public static readonly EditionSet LateCount = new(17, 20, 21, 23, 24, 25, 28, 29, 31, 34, 36);

    public static readonly EditionSet GoldRecord = new(21, 23, 24, 27, 28, 29, 31, 34, 36);

    public static readonly EditionSet WayLeftInTitle = new(23, 28, 29, 36);

    public static readonly EditionSet NoTitleWhenLost = new(24, 27, 31, 34);

    public static bool Is(MultiProjectTypeEnum edition) => MultiProjectTypeConfig.MultiProjectType == edition;
}
