using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The editions to which each rule of the result screen applies.</summary>
internal static class ResultEditions
{
    /// <summary>
    /// Editions in which a run's points grow with the level. After a win, these editions show the messages about the points faster.
    /// </summary>
    public static readonly EditionSet PaysByLevel = new(Thrown, Lussomar, Sarvedel);

    public static readonly EditionSet PlainVideoReward = new(Thrown, Divers, Lussomar, Pellamar, Sarvedel, Ithrane);

    public static readonly EditionSet GivesMultiplierAtUnlock = Winged;

    public static readonly EditionSet LateCount = new(Thrown.Without(Dreskal), Sarvedel);

    // Editions that write the best distance in gold, blue, cyan or without a special colour:
    public static readonly EditionSet GoldRecord = Thrown.Without(Ulvestra);
    public static readonly EditionSet BlueRecord = Ulvestra;
    public static readonly EditionSet CyanRecord = Lussomar;
    public static readonly EditionSet PlainRecord = Sarvedel;

    /// <summary>Distances are shown as a percentage of the course instead of metres.</summary>
    public static readonly EditionSet CountsPercent = Brisolt;

    /// <summary>The remaining distance is calculated from the distance on the result screen, not from the character's position.</summary>
    public static readonly EditionSet WayLeftFromDistance = Morvalt;

    public static readonly EditionSet DistanceLeftInTitle = new(Balls, Yorvane, Estrago);

    public static readonly EditionSet NoTitleWhenLost = SeenFromAfar;

    public static readonly EditionSet TitlesOfScenes = Varnoque;

    /// <summary>Editions in which a win pays about as much as the next upgrade costs.</summary>
    public static readonly EditionSet PaysNextUpgrade = Brisolt;

    public static readonly EditionSet PaysFirstRunWell = Ithrane;

    /// <summary>After a win in these editions, the result screen treats the end of the run as the end of the level.</summary>
    public static readonly EditionSet EndsWhereRunEnds = Gorvatch;

    public static readonly EditionSet ShortOpening = Dreskal;

    /// <summary>
    /// Editions in which the button that collects the reward also continues with the newly unlocked level. There is no separate button for
    /// that.
    /// </summary>
    public static readonly EditionSet CollectsAtUnlock = Abrelo;

    public static readonly EditionSet LargeCollectButton = Brisolt;

    /// <summary>Editions that show the message "all levels start again" two more times than others.</summary>
    public static readonly EditionSet LongLoopNotice = Lussomar;

    public static readonly EditionSet SilentBlender = Ulvestra;
}
