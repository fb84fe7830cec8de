namespace GameContent;

/// <summary>
/// Whoever sits in the vehicle sees what he breaks: a wall that he is going to hit breaks while all of it is still in the picture,
/// and through the gap he sees where he goes.
/// </summary>
internal sealed class BreaksAhead : Component
{
    /// <summary>Seconds before he is there.</summary>
    private const float Ahead = 0.34f;

    /// <summary>One of those that come down together.</summary>
    public KinematicRigid first = null!;

    /// <summary>Half of it, in metres to the side and up.</summary>
    public Vector2 half;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: { } driver } || !GameManager.inGameplay)
            return;
        var way = Transform.Position - driver.Position;
        if (way.Z > driver.Velocity.Z * Ahead)
            return;
        var miss = way - driver.Velocity * Ahead;
        if (way.Z > 0 && Math.Abs(miss.X) < half.X && Math.Abs(miss.Y) < half.Y)
            first.EnableRigid(driver.Position);
        Enabled = false;
    }
}
