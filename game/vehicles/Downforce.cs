using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The force that holds the vehicle on the ramp, by edition and gravity.</summary>
internal readonly record struct Downforce(Vector3 World, Vector3 Own)
{
    private const float WeakGravity = -9;

    // The force for each group of editions. The first entry that matches applies, and the last one matches all editions.
    private static readonly (EditionSet? Editions, bool World, float Force, float WeakForce)[] Table =
    [
        (new EditionSet(Jumpers.Without(Sorvello), Olvane), false, 15000, 9000),
        (Sorvello, false, 5000, 2500),
        (Gorvatch, true, 20000, 12500),
        (null, false, 10000, 6000),
    ];

    public static Downforce For(MultiProjectTypeEnum edition, float gravity)
    {
        foreach (var row in Table)
        {
            if (row.Editions is { } editions && !editions.Contains(edition))
                continue;
            var force = new Vector3(0, gravity > WeakGravity ? -row.WeakForce : -row.Force, 0);
            return row.World ? new Downforce(force, Vector3.Zero) : new Downforce(Vector3.Zero, force);
        }
        return default;
    }
}
