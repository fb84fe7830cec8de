namespace GameContent;

/// <summary>
/// Breaks a wall shortly before the vehicle hits it. Players who look from the driver's seat then see the whole wall break, and the course
/// behind the wall.
/// </summary>
internal sealed class EarlyBreak : Component
{
    /// <summary>The wall breaks this long before the hit, in seconds.</summary>
    private const float BreakTime = 0.34f;

    /// <summary>One of the wall's bricks. The others fall with it.</summary>
    public KinematicRigid first = null!;

    /// <summary>Half the wall's width and height, in metres.</summary>
    public Vector2 half;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: { } driver } || !GameManager.inGameplay)
            return;
        var distance = Transform.Position - driver.Position;
        if (distance.Z > driver.Velocity.Z * BreakTime)
            return;
        var miss = distance - driver.Velocity * BreakTime;
        if (distance.Z > 0 && Math.Abs(miss.X) < half.X && Math.Abs(miss.Y) < half.Y)
            first.EnableRigid(driver.Position);
        Enabled = false;
    }
}
