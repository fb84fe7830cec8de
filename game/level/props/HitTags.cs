namespace Game;

/// <summary>Tags of objects that change how the vehicle reacts when it hits them.</summary>
public static class HitTags
{
    /// <summary>The object itself gives points for the hit, so the vehicle's code gives none.</summary>
    public const string HitPointAdded = "hitPointAdded";

    /// <summary>Touching the object does not count as a hit.</summary>
    public const string IgnoreHitCar = "IgnoreHitCar";
}
