namespace Game;

/// <summary>
/// Moves the visible wheels of a trailer to the positions of their colliders. All of them copy the rotation of
/// <see cref="wheelToCopyRotation"/>.
/// </summary>
public sealed class Trailer : Component
{
    public WheelCollider? wheelToCopyRotation;

    private List<WheelCollider> wheels = [];

    // The visible wheels. Each is the second child of its collider.
    private Transform?[] wheelsTrans = [];

    protected override void OnFirstFrame()
    {
        wheels = AllBelow<WheelCollider>();
        wheelsTrans = [.. wheels.Select(static wheel => wheel.Transform.ChildCount > 1 ? wheel.Transform.Child(1) : null)];
    }

    protected override void FrameStep()
    {
        if (wheelToCopyRotation == null)
            return;
        wheelToCopyRotation.GetPose(out _, out var rotation);
        for (var i = 0; i < wheelsTrans.Length; i++)
        {
            var seen = wheelsTrans[i];
            if (seen == null || wheels[i] == null)
                continue;
            wheels[i].GetPose(out var position, out _);
            seen.SetPose(position, rotation);
        }
    }
}
