namespace GameContent;

/// <summary>
/// A whirlwind that makes vehicles roll over. They roll toward the side that the player steers to, or to the right if the player isn't
/// steering.
/// </summary>
internal sealed class RollingWind : Component
{
    /// <summary>Sideways speed at which a vehicle counts as steering to the left, in metres per second.</summary>
    private const float SteeringSpeed = 1;

    private bool _isOver;

    /// <param name="size">Size of the zone, in metres.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 size)
    {
        var wind = s.Object("Whirl", parent);
        wind.AddZone(size);
        wind.Add<RollingWind>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_isOver || AirThrow.FlierOf(other) is not { } flier || flier.Get<BarrelRoll>() is not { } roll)
            return;
        _isOver = true;
        roll.Begin(flier.Velocity.X < -SteeringSpeed ? -1 : 1);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
