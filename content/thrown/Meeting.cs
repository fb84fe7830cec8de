namespace GameContent;

/// <summary>Whoever flies close by the one at the target meets him, as he should.</summary>
internal sealed class Meeting : Component
{
    // Metres before him.
    private const float Begins = 13;
    private const float Ends = 1;

    /// <summary>Who is slower slides up to him, from so near.</summary>
    private const float Beside = 8;

    private const float Crawl = 3.5f;

    private const float LeastSpeed = 7;

    /// <summary>The share of what he would miss by that is mended in each step.</summary>
    private const float Share = 0.15f;

    /// <summary>To each side and up and down, in metres: who is farther off has missed.</summary>
    public Vector2 reach;

    /// <summary>Where he stands.</summary>
    public float floor;

    protected override void PhysicsStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body })
            return;
        var way = Transform.Position - body.Position;
        var speed = body.Velocity;
        if (speed.Z < LeastSpeed && way.Z is > 0 and < Beside && Math.Abs(way.X) < reach.X && body.Position.Y > floor)
            body.Velocity = new Vector3(way.X, speed.Y, Math.Max(speed.Z, Crawl));
        if (way.Z is < Ends or > Begins || speed.Z < LeastSpeed)
            return;
        var seconds = way.Z / speed.Z;
        var miss = way - speed * seconds - PhysicsWorld.Gravity * (seconds * seconds / 2);
        if (Math.Abs(miss.X) >= reach.X || Math.Abs(miss.Y) >= reach.Y)
            return;
        body.Velocity += new Vector3(miss.X, miss.Y, 0) * (Share / seconds);
        // The finger would take him past.
        Swerve.Ins?.Enabled = false;
    }
}
