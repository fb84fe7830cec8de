using Game.Tests.Flow;

namespace Game.Tests.Presentation;

public sealed class OpeningViewTests
{
    /// <summary>
    /// The first press must switch the main camera on again. Otherwise the screen would stay empty for the rest of the run.
    /// </summary>
    [Fact]
    public void Main_camera_returns_when_the_first_press_ends_the_opening_view()
    {
        CameraMove rig = null!;
        CameraPOV view = null!;
        using var flow = new FlowRun(main: s =>
        {
            rig = s.Object("Rig").Add<CameraMove>();
            s.Object("Camera", rig.Object, new Vector3(0, 6, 0)).Add<Camera>();
            s.Object("Roster").Add<NewCarCounterManager>();
            view = s.Object("View").Add<CameraPOV>();
            view.myCam = view.Object.Add<Camera>();
            view.disableSceneobjectOnInput = true;
        });
        flow.Start();
        flow.Run.Step(60);
        Assert.False(rig.Cam.Enabled);
        flow.Run.Pointer.Down(500, 900);
        flow.Run.Step(3);
        Assert.True(rig.Cam.Enabled);
        Assert.False(view.Object.ActiveSelf);
        flow.Run.Pointer.Up();
        flow.Run.Step(1);
    }
}
