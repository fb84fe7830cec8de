namespace GameContent;

/// <summary>Plays the three acts of the physics yard one after another, and lets the camera follow them.</summary>
internal sealed class YardShow : Component
{
    public YardCar? jumper;
    public YardCar? striker;
    public YardFigure? figure;
    public Transform? wall;
    public Transform? camera;

    private Transform? _watched;
    private Vector3 _from;

    protected override void OnCreated()
    {
        EventSystem.Ensure();
        Watch(jumper!.Transform, new(-4.5f, 2.6f, 9.5f));
    }

    protected override IEnumerator FirstFrameRoutine()
    {
        while (!jumper!.HasStopped)
            yield return null;
        EventLines.Write("act.ended", ("name", "jump"), ("position", jumper.Transform.Position.Z));
        yield return Wait.Seconds(1);

        // Follow the car while it speeds up, and show the wall from the other side when the car is close.
        Watch(striker!.Transform, new(-3, 2.2f, -9));
        striker.Drive(500);
        while (striker.Transform.Position.Z < wall!.Position.Z - 25)
            yield return null;
        Watch(wall, new(-13, 5, 17));
        yield return Wait.Seconds(1.6f);
        striker.Drive(0);
        striker.Get<SceneCar>()!.forceBraking = true;
        yield return Wait.Seconds(1.5f);
        // Show the car until it is stationary. Its brake lights stay on for that long.
        Watch(striker.Transform, new(3, 2.2f, -7));
        while (striker.Get<Body>()!.Velocity.Length() > 0.1f)
            yield return null;
        yield return Wait.Seconds(0.5f);
        EventLines.Write("act.ended", ("name", "wall"), ("position", striker.Transform.Position.Z));

        Watch(figure!.limbs[0].Transform, new(7, 2.5f, 5));
        yield return Wait.Seconds(0.5f);
        figure.Fall();
        yield return Wait.Seconds(0.5f);
        while (!figure.IsStill)
            yield return null;
        EventLines.Write("act.ended", ("name", "steps"), ("position", figure.limbs[0].Position.Y));
    }

    private void Watch(Transform target, Vector3 from)
    {
        _watched = target;
        _from = from;
        Scenes.Active.Lighting.ShadowFocus = target;
    }

    protected override void LateStep()
    {
        if (_watched == null || camera == null)
            return;
        camera.Position = _watched.Position + _from;
        camera.LookAt(_watched.Position + new Vector3(0, 0.6f, 0));
    }
}
