namespace GameContent;

/// <summary>The yellow middle of a target. Who hits it is paid extra, with a burst of light.</summary>
internal sealed class BullseyeHeart : Component
{
    /// <summary>Metres before the disc: it has not burst yet.</summary>
    private const float Before = 0.6f;

    /// <summary>Metres from the foot of a vehicle to its middle.</summary>
    public const float HalfVehicle = 0.65f;

    public int worth;

    private ParticlesEnabler _light = null!;

    public bool IsHit { get; private set; }

    public static void Put(SceneBuilder s, SceneObject target, int worth)
    {
        var heart = s.Object("Heart", target, new Vector3(0, Bullseye.Middle, -Before));
        heart.AddZone(new Vector3(2 * Bullseye.HeartReach, 2 * Bullseye.HeartReach, 0.8f));
        var hit = heart.Add<BullseyeHeart>();
        hit.worth = worth;
        var light = PartyLooks.Starburst(s.Object("Light", heart), Palette.Gold);
        // Who flies into it is seen from behind, through its rays.
        if (Levels.IsProduct)
            light.Look = light.Look with { Size = (0.04f, 0.09f) };
        hit._light = light.Object.Add<ParticlesEnabler>();
    }

    /// <summary>Whose roof only grazes it breaks the white tiles below.</summary>
    private bool IsMet(Vector3 middle)
    {
        var off = Vector3.Abs(middle - Transform.Position) / Transform.Scale.Y;
        return Math.Max(off.X, off.Y) < Bullseye.HeartReach;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (
            IsHit
            || !GameManager.inGameplay
            || other.Above<RearWheelDrive>() is not { } vehicle
            || !IsMet(vehicle.Rigid.Position + Vector3.UnitY * HalfVehicle)
        )
            return;
        IsHit = true;
        _light.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.fanfare);
        PointsManager.Instance?.ShowHitNotification(Transform.Position, worth, true, Object);
        Search.First<TargetTitle>()?.SayBullseye(worth);
    }
}
