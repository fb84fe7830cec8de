/*
 * Checks that RunCamera steps its controls by their Order and not by when they were added. The
 * test puts recording controls on one rig in a mixed order, and all of them write to one shared
 * list during a single step.
 */
using GameContent;

namespace Content.Tests;

public sealed class RunCameraTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Camera_controls_step_in_the_listed_order_however_they_were_added()
    {
        var rig = new SceneObject("Rig");
        rig.Add<RunCamera>();
        var steps = new List<CameraOrder>();
        CameraOrder[] added = [CameraOrder.AboveGround, CameraOrder.Closeup, CameraOrder.End, CameraOrder.Follow];
        foreach (var order in added)
        {
            var control = rig.Add<Recorded>();
            control.order = order;
            control.steps = steps;
            // The End control is disabled, so its absence from the expected list shows that
            // disabled controls get no step.
            control.Enabled = order != CameraOrder.End;
        }
        _run.Step(1);
        Assert.Equal([CameraOrder.Follow, CameraOrder.Closeup, CameraOrder.AboveGround], steps);
    }

    private sealed class Recorded : CameraControl
    {
        public CameraOrder order;
        public List<CameraOrder> steps = null!;

        public override CameraOrder Order => order;

        public override void CameraStep() => steps.Add(order);
    }
}
