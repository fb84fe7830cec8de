namespace GameContent;

/// <summary>Tells which editions have crash landings, in which a vehicle misses the target and lands with its driver.</summary>
internal static class CrashLanding
{
    /// <summary>
    /// Editions in which the driver is still in the vehicle when it crashes below the target. In the other editions, riders have left
    /// their bikes by then.
    /// </summary>
    private static readonly EditionSet Driven = new(
        MultiProjectTypeEnum.Abrelo,
        MultiProjectTypeEnum.Bexhal,
        MultiProjectTypeEnum.Dunevro,
        MultiProjectTypeEnum.Gorvatch,
        MultiProjectTypeEnum.Ithrane,
        MultiProjectTypeEnum.Nexilo,
        MultiProjectTypeEnum.Ostrivo,
        MultiProjectTypeEnum.Pellamar,
        MultiProjectTypeEnum.Sorvello,
        MultiProjectTypeEnum.Tavrinel,
        MultiProjectTypeEnum.Wendral);

    /// <summary>The editions in <see cref="Driven"/> in which the vehicle hops or rolls on after landing.</summary>
    private static readonly EditionSet GoesOn = new(
        MultiProjectTypeEnum.Gorvatch,
        MultiProjectTypeEnum.Ithrane,
        MultiProjectTypeEnum.Pellamar
    );

    public static bool IsHere => Levels.IsProduct || Driven.HasCurrent;

    /// <summary>Whether vehicles stay where they land in this edition.</summary>
    public static bool IsLast => IsHere && !GoesOn.HasCurrent;
}
