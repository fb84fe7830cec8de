namespace Bench;

internal sealed class StepProbe : Component
{
    public int Steps;

    protected override void PhysicsStep() => Steps++;
}
