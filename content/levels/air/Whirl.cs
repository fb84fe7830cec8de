namespace GameContent;

/// <summary>Wind that rolls over whoever flies through it: to where he steers, and otherwise to the right.</summary>
internal sealed class Whirl : Component
{
    /// <summary>Metres a second to the left, from which on he steers there.</summary>
    private const float Steered = 1;

    private bool _isOver;

    /// <param name="size">Metres.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 size)
    {
        var wind = s.Object("Whirl", parent);
        wind.AddZone(size);
        wind.Add<Whirl>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_isOver || AirThrow.FlierOf(other) is not { } flier || flier.Get<BarrelRoll>() is not { } roll)
            return;
        _isOver = true;
        roll.Begin(flier.Velocity.X < -Steered ? -1 : 1);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
