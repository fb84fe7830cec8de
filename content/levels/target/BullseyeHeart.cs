namespace GameContent;

/// <summary>The yellow middle of a target. Hitting it pays extra and sets off a burst of light.</summary>
internal sealed class BullseyeHeart : Component
{
    /// <summary>
    /// Distance of this trigger zone in front of the disc, in metres, so that the hit counts before the disc bursts.
    /// </summary>
    private const float DistanceBeforeDisc = 0.6f;

    /// <summary>Height of a vehicle's middle above its wheels, in metres.</summary>
    public const float HalfVehicle = 0.65f;

    public int worth;

    private ParticlesEnabler _light = null!;

    public bool IsHit { get; private set; }

    public static void Put(SceneBuilder s, SceneObject target, int worth)
    {
        var heart = s.Object("Heart", target, new Vector3(0, Bullseye.Middle, -DistanceBeforeDisc));
        heart.AddZone(new Vector3(2 * Bullseye.HeartReach, 2 * Bullseye.HeartReach, 0.8f));
        var hit = heart.Add<BullseyeHeart>();
        hit.worth = worth;
        var light = PartyLooks.Starburst(s.Object("Light", heart), Palette.Gold);
        // Draw thin rays, because the camera is behind the vehicle and looks through them.
        if (Levels.IsProduct)
            light.Look = light.Look with { Size = (0.04f, 0.09f) };
        hit._light = light.Object.Add<ParticlesEnabler>();
    }

    /// <summary>
    /// Whether the vehicle's middle is inside the yellow middle of the target. It isn't enough if only the roof touches the yellow middle,
    /// because the vehicle then breaks the white tiles below.
    /// </summary>
    private bool IsInside(Vector3 middle)
    {
        var offset = Vector3.Abs(middle - Transform.Position) / Transform.Scale.Y;
        return Math.Max(offset.X, offset.Y) < Bullseye.HeartReach;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (
            IsHit
            || !GameManager.inGameplay
            || other.Above<RearWheelDrive>() is not { } vehicle
            || !IsInside(vehicle.Rigid.Position + Vector3.UnitY * HalfVehicle)
        )
            return;
        IsHit = true;
        _light.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.fanfare);
        PointsManager.Instance?.ShowHitNotification(Transform.Position, worth, true, Object);
        Search.First<TargetTitle>()?.SayBullseye(worth);
    }
}
