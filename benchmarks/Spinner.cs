namespace Bench;

internal sealed class Spinner : Component
{
    protected override void FrameStep() => Transform.Turn(0, 90 * Time.Delta, 0);
}
