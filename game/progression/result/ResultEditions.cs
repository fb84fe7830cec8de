using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Which editions share a rule of the result page.</summary>
internal static class ResultEditions
{
    /// <summary>The run's points grow with the level, and after a win the last scores are quick.</summary>
    public static readonly EditionSet PaysByLevel = new(Thrown, Lussomar, Sarvedel);

    public static readonly EditionSet PlainVideoReward = new(Thrown, Divers, Lussomar, Pellamar, Sarvedel, Ithrane);

    public static readonly EditionSet GivesMultiplierAtUnlock = Winged;

    public static readonly EditionSet LateCount = new(Thrown.Without(Dreskal), Sarvedel);

    public static readonly EditionSet GoldRecord = Thrown.Without(Ulvestra, Brisolt);

    public static readonly EditionSet WayLeftInTitle = new(Balls, Yorvane, Estrago);

    public static readonly EditionSet NoTitleWhenLost = SeenFromAfar;

    public static bool Is(MultiProjectTypeEnum edition) => MultiProjectTypeConfig.MultiProjectType == edition;
}
