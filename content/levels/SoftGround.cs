namespace GameContent;

/// <summary>Ballast or sand: whoever has come down in it rolls on a little. How far somebody gets is decided in the air.</summary>
internal sealed class SoftGround : Component
{
    /// <summary>The share of the speed that is lost in a second, about.</summary>
    public float drag = 0.9f;

    /// <summary>Metres. Who is higher rolls on something else.</summary>
    public float top = 2.2f;

    protected override void PhysicsStep()
    {
        if (
            GameManager.win
            || NewCarCounterManager.Instance?.CarScript is not { braking: true, Rigid: { Kinematic: false } body }
            || body.Position.Y > top
        )
            return;
        var kept = MathF.Exp(-drag * Time.Delta);
        body.Velocity *= new Vector3(kept, 1, kept);
    }
}
