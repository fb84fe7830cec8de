namespace Game;

/// <summary>Stretches this object between two points and keeps it upright relative to its vehicle.</summary>
public sealed class LookAtDoubleSide : Component
{
    public Transform? a;
    public Transform? b;

    private RearWheelDrive? engine;

    protected override void OnFirstFrame() => engine = Get<RearWheelDrive>();

    protected override void FrameStep()
    {
        if (engine != null && a != null && b != null)
            Transform.Rotation = Maths.LookRotation(a.Position - b.Position, engine.Transform.Up);
    }
}
