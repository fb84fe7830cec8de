using Game.Tests.Flow;

namespace Game.Tests.Presentation;

public sealed class LevelViewTests
{
    /// <summary>
    /// At the start of a run the vehicle's camera settings are applied first, and the level's camera settings right after that.
    /// </summary>
    [Fact]
    public void Level_s_camera_settings_override_the_vehicle_s()
    {
        var vehicle = new Vector3(-1, 0, 0);
        var level = new Vector3(-2, 0, 0);
        CameraMove rig = null!;
        using var flow = new FlowRun(main: s =>
        {
            rig = s.Object("Rig").Add<CameraMove>();
            s.Object("Camera", rig.Object).Add<Camera>();
            Add(s, level).useAfterVehicle = true;
            Add(s, vehicle).itsFromVehicle = true;
        });
        flow.Start();
        Assert.Equal(new Vector3(-50, 75, 0), rig.flyingAndLandingTargetRotationEuler);
        FlowRun.Game.StartGameplay();
        Assert.Equal(vehicle, rig.flyingAndLandingTargetRotationEuler);
        flow.Run.Step(3);
        Assert.Equal(level, rig.flyingAndLandingTargetRotationEuler);
    }

    private static SetMoveCameraParametersPerLevel Add(SceneBuilder s, Vector3 angles)
    {
        var settings = s.Object("Settings").Add<SetMoveCameraParametersPerLevel>();
        settings.flyingAndLandingTargetRotationEuler = angles;
        return settings;
    }

    [Fact]
    public void Camera_settings_change_only_the_enabled_values()
    {
        CameraMove rig = null!;
        using var flow = new FlowRun(main: s =>
        {
            rig = s.Object("Rig").Add<CameraMove>();
            s.Object("Camera", rig.Object, new Vector3(0, 6, 0)).Add<Camera>();
            var settings = s.Object("Settings").Add<CameraParameters>();
            settings.changeCameraDeltaVector0 = true;
            settings.changeWingsuitFinishTargetDeltaOnLose = true;
        });
        flow.Start();
        Assert.Equal(1000, CameraMove.AutoRotationSpeed);
        Assert.Equal((new Vector3(0, 10, 0), Vector3.Zero), (rig.deltaVector0, rig.deltaVector1));
        Assert.Equal(new Vector3(0, 10, 0), rig.Cam.Transform.LocalPosition);
        FlowRun.Game.StartGameplay();
        Assert.Equal(new Vector3(0, 10, 0), rig.wingsuitFinishTargetDelta);
        FlowRun.Game.EndGameplay();
        Assert.Equal(new Vector3(0, 17, 0), rig.wingsuitFinishTargetDelta);
    }
}
