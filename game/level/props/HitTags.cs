namespace Game;

/// <summary>Tags that tell the vehicle how to take a hit.</summary>
public static class HitTags
{
    /// <summary>The object gives its own points, so the vehicle gives none for it.</summary>
    public const string HitPointAdded = "hitPointAdded";

    /// <summary>Touching the object does not count as a hit.</summary>
    public const string IgnoreHitCar = "IgnoreHitCar";
}
