/*
 * Tests the camera that follows the vehicle: its views and speeds per edition, its position, and
 * its reaction to scenery and to volumes. Most tests call Build, which starts a run of one edition
 * with a resting car, then set a state or move the car and step until the view has settled. Two
 * tests ask the tables in CameraPhases directly and need no run. The flags for a win and for the
 * bonus mode are static, so Build and Dispose both clear them to keep tests apart.
 */
using static Game.CameraMove;

namespace Game.Tests.Presentation;

public sealed class FollowCameraTests : IDisposable
{
    private const MultiProjectTypeEnum Morvalt = MultiProjectTypeEnum.Morvalt;
    private const MultiProjectTypeEnum Olvane = MultiProjectTypeEnum.Olvane;

    /// <summary>
    /// The order of the phases is the order of the numbers in the field-of-view rows. Edition 0,
    /// for example, has 90 at the start, 120 downhill and 70 at the finish.
    /// </summary>
    private static readonly State[] Phases = [State.start, State.downhill, State.jump, State.flying, State.landing, State.finish];

    private GameRun? _run;
    private CameraMove _rig = null!;
    private Transform _car = null!;
    private Body _body = null!;

    public void Dispose()
    {
        _run?.Dispose();
        GameManager.win = GameManager.liveOps = false;
    }

    /// <summary>Builds a camera rig above a car that stands still, both in empty space.</summary>
    private void Build(MultiProjectTypeEnum edition, Action<CameraMove>? setUp = null)
    {
        GameManager.win = GameManager.liveOps = false;
        // The edition comes from a configuration asset, which is registered under the name the
        // game loads it by. It has to be there before the scene is loaded.
        _run = FreshRun.Start(
            new RunOptions
            {
                Content =
                [
                    c =>
                        c.Asset(
                            MultiProjectTypeConfig.configName,
                            () => DataAsset.Create<MultiProjectTypeConfig>(a => a.projectType = edition)
                        ),
                ],
            }
        );
        _run.Load(s =>
        {
            _car = s.Object("Car", at: new Vector3(0, 100, 0)).Transform;
            _body = _car.Object.Add<Body>();
            _body.UseGravity = false;
            _rig = s.Object("Rig").Add<CameraMove>();
            // The camera sits 6 above the rig and is pitched by 90°, so it looks straight down at
            // the rig. Turning the rig swings the camera around it.
            s.Object("Camera", _rig.Object, new Vector3(0, 6, 0), new Vector3(90, 0, 0)).Add<Camera>();
            _rig.target = _car;
            _rig.targetRigid = _body;
            _rig.deltaVector0 = _rig.deltaVector1 = new Vector3(0, 6, 0);
            // The callback comes last, so a test can replace any of the values above before the
            // first step.
            setUp?.Invoke(_rig);
        });
        _run.Step(2);
        _rig.Enabled = true;
    }

    private void Step(double seconds) => _run!.Step((int)Math.Round(seconds * 60));

    [Theory]
    [InlineData("0", "90 120 100 100 60 70")]
    [InlineData("1 2 3 5 7 8 9 10 19 999", "- 120 100 140 60 -")]
    [InlineData("4 6", "110 120 120 140 95 110")]
    [InlineData("11 17 33 35", "110 120 100 90 95 110")]
    [InlineData("12 14 15 18 22 26 32", "- 120 100 100 60 -")]
    [InlineData("13", "110 120 100 140 60 110")]
    [InlineData("16", "55 60 50 70 60 55")]
    [InlineData("20 21 23 25 28 29 36", "80 120 - - 95 80")]
    [InlineData("24 27 31 34", "15 120 - - 95 15")]
    [InlineData("30", "110 120 120 140 60 110")]
    public void Every_edition_has_its_own_field_of_view(string editions, string views)
    {
        // Each edition needs a run of its own. Build overwrites _run, so the loop disposes each
        // run before the next one is built.
        foreach (var edition in editions.Split(' ').Select(static number => (MultiProjectTypeEnum)int.Parse(number)))
        {
            Build(edition);
            var seen = Phases.Select(phase =>
            {
                // The value 1 is a marker that no edition uses. If it is still there after
                // SetState, the phase leaves the field of view alone, which the rows write as "-".
                _rig.targetFieldOfView = 1;
                _rig.SetState(phase);
                return _rig.targetFieldOfView == 1 ? "-" : $"{_rig.targetFieldOfView}";
            });
            // Select is lazy, so the phases are set only when Join reads them here, while the run
            // is still alive. The edition is part of the comparison so that a failure names it.
            Assert.Equal((edition, views), (edition, string.Join(' ', seen)));
            _run!.Dispose();
        }
    }

    [Theory]
    [InlineData(Morvalt, false, false, "4/1 4/0.75 8/1 4/1")]
    [InlineData(Morvalt, true, false, "16/4 8/2 8/1 16/4")]
    [InlineData(Morvalt, false, true, "16/4 8/2 8/1 16/4")]
    [InlineData(MultiProjectTypeEnum.Quenvoss, false, false, "16/4 2/2 8/1 16/4")]
    [InlineData(MultiProjectTypeEnum.Abrelo, true, false, "16/2 8/2 8/1 2/0.5")]
    [InlineData(MultiProjectTypeEnum.Zumbrel, true, false, "16/0.5 8/2 8/1 16/0.5")]
    public void Camera_speed_depends_on_edition_vehicle_and_mode(MultiProjectTypeEnum edition, bool isWide, bool isBonus, string speeds)
    {
        // Each row lists turning speed and view speed for these four phases in this order:
        // "4/0.75" in the first row belongs to downhill.
        State[] phases = [State.start, State.downhill, State.landing, State.finish];
        var seen = phases.Select(phase => CameraPhases.SpeedsOf(phase, edition, isWide, isBonus)).Select(static s => $"{s.Turn}/{s.View}");
        Assert.Equal(speeds, string.Join(' ', seen));
    }

    [Fact]
    public void Wide_vehicles_and_the_bonus_mode_widen_the_jump_view()
    {
        Assert.Equal(100, CameraPhases.ViewOf(State.jump, MultiProjectTypeEnum.Quenvoss, isWide: true, isBonus: false));
        Assert.Equal(140, CameraPhases.ViewOf(State.jump, Morvalt, isWide: false, isBonus: true));
        Assert.Equal(120, CameraPhases.ViewOf(State.jump, MultiProjectTypeEnum.Gorvatch, isWide: false, isBonus: true));
        // Null means that the phase has no view of its own.
        Assert.Null(CameraPhases.ViewOf(State.jump, MultiProjectTypeEnum.Zumbrel, isWide: false, isBonus: true));
    }

    [Fact]
    public void After_a_win_the_camera_changes_only_to_the_finish_view()
    {
        Build(Morvalt);
        _rig.SetState(State.flying);
        GameManager.win = true;
        // After the win the landing is refused and the flying state stays. The finish is accepted,
        // and no later state replaces it.
        _rig.SetState(State.landing);
        Assert.Equal(State.flying, _rig.cameraState);
        _rig.SetState(State.finish);
        _rig.SetState(State.downhill);
        Assert.Equal(State.finish, _rig.cameraState);
    }

    /// <summary>The camera looks along the rig's -y axis. At 62.5° of pitch it is 27.5° above and straight behind the vehicle.</summary>
    [Fact]
    public void Slope_camera_is_behind_and_above_the_vehicle_and_looks_at_it()
    {
        // Without an offset the rig sits on the car itself, so the camera's distance from the car
        // is its own offset of 6.
        Build(Morvalt, static rig => rig.deltaPos = Vector3.Zero);
        _car.Rotation = Maths.FromEuler(20, 0, 0);
        _rig.SetState(State.downhill);
        Step(12);
        var camera = _rig.Cam.Transform;
        // In the car's own space the slope of 20° drops out. That leaves 6 × sin 27.5° = 2.77
        // above the car and 6 × cos 27.5° = 5.32 behind it.
        var away = _car.DirectionToLocal(camera.Position - _car.Position);
        Assert.Equal(0, away.X, 0.05f);
        Assert.Equal(6 * MathF.Sin(27.5f * Maths.ToRadians), away.Y, 0.05f);
        Assert.Equal(-6 * MathF.Cos(27.5f * Maths.ToRadians), away.Z, 0.05f);
        Assert.True(Maths.Angle(camera.Forward, _car.Position - camera.Position) < 0.5f);
    }

    [Fact]
    public void Turned_vehicle_turns_the_start_screen_s_view_by_twice_its_angle()
    {
        Build(Olvane);
        // With both rotations at zero, the whole turn of the rig comes from the car: 30° becomes
        // 60°.
        _rig.rotationEuler0 = _rig.rotationEuler1 = Vector3.Zero;
        _car.Rotation = Maths.FromEuler(0, 30, 0);
        Step(12);
        Assert.Equal(60, _rig.Transform.Euler.Y, 0.1f);
    }

    [Fact]
    public void Following_without_delay_keeps_the_rig_exactly_in_place()
    {
        Build(Olvane, static rig => rig.useLerpUpdatePosMethod = true);
        _body.Velocity = new Vector3(0, 0, 40);
        for (var frame = 0; frame < 20; frame++)
        {
            // The car covers about 0.67 units per frame, and the comparison has no tolerance, so a
            // lag of a single frame would fail.
            _run!.Step();
            Assert.Equal(_car.Position + _rig.deltaPos, _rig.Transform.Position);
        }
    }

    [Fact]
    public void Field_of_view_reaches_its_goal()
    {
        Build(Olvane);
        _rig.targetFieldOfView = 90;
        _rig.Cam.FieldOfView = 89.96f;
        // Smoothing alone would only come closer to 90. One step from 89.96 has to land on it
        // exactly.
        _run!.Step();
        Assert.Equal(90, _rig.Cam.FieldOfView);
    }

    [Fact]
    public void Camera_rig_stands_still_without_a_target()
    {
        Build(Morvalt);
        _rig.SetState(State.downhill);
        // Taking away the body is enough, though the target is still set. The car is then moved
        // and the field of view set to 50, which is no edition's downhill view, so any reaction of
        // the rig would show.
        _rig.targetRigid = null;
        _rig.Cam.FieldOfView = 50;
        var place = _rig.Transform.Position;
        _car.Position += new Vector3(0, 0, 50);
        Step(1);
        Assert.Equal((place, 50f), (_rig.Transform.Position, _rig.Cam.FieldOfView));
    }

    /// <summary>In flight, the collision zone around the camera touches a wall and then leaves the wall behind.</summary>
    [Fact]
    public void Scenery_lifts_the_camera_until_shortly_after_it_is_passed()
    {
        Build(Morvalt, static rig =>
        {
            rig.Object.Add<Body>().Kinematic = true;
            rig.Object.Add<SphereCollider>().IsTrigger = true;
        });
        _rig.SetState(State.flying);
        Step(8);
        var free = Pitch();
        var wall = new SceneObject("Wall");
        // The wall is put right on the rig, so it overlaps the collision zone at once. Switching
        // it off later stands for leaving it behind.
        wall.Transform.Position = _rig.Transform.Position;
        wall.Add<BoxCollider>();
        Step(3);
        var lifted = Pitch();
        Assert.True(lifted > free + 20, $"from {free} to {lifted}");
        wall.SetActive(false);
        Step(0.9);
        // The lift is held for at least 0.9 seconds after the contact ends; only then may the
        // pitch sink back to its free value.
        Assert.True(Pitch() >= lifted - 1);
        Step(6);
        Assert.Equal(free, Pitch(), 0.5f);

        // Euler angles can jump between 0 and 360. DeltaAngle gives a signed angle, so 350 counts
        // as -10 and pitches can be compared.
        float Pitch() => Maths.DeltaAngle(0, _rig.Transform.Euler.X);
    }

    [Fact]
    public void Volume_turns_the_view_and_restores_the_settings_on_exit()
    {
        Build(Morvalt);
        var own = _rig.flyingAndLandingTargetRotationEuler;
        _rig.speed = 3;
        _car.Object.Add<RearWheelDrive>().Enabled = false;
        _car.Object.Add<SphereCollider>();
        // The second collider trails by 0.8. With the car at 11.3 its centre is at 10.5, only half
        // a unit past the volume's centre, while the first is 1.3 past it.
        _car.Object.Add<SphereCollider>().Center = new Vector3(0, 0, -0.8f);
        var volume = new SceneObject("Volume");
        volume.Transform.Position = _car.Position + new Vector3(0, 0, 10);
        var box = volume.Add<BoxCollider>();
        box.IsTrigger = true;
        var trigger = volume.Add<CameraRotationTrigger>();
        _run!.Step(2);

        MoveCar(10);
        Assert.Equal((trigger.flyingAndLandingTargetRotationEuler, 6f), (_rig.flyingAndLandingTargetRotationEuler, _rig.speed));
        // Only the second of the car's two colliders is still inside the volume.
        MoveCar(11.3f);
        Assert.Equal(trigger.flyingAndLandingTargetRotationEuler, _rig.flyingAndLandingTargetRotationEuler);
        MoveCar(20);
        Assert.Equal(own, _rig.flyingAndLandingTargetRotationEuler);
        Step(6);
        // The rotation is back right after the exit, but the speed is checked only after six
        // seconds because it may return later.
        Assert.Equal(3, _rig.speed);

        MoveCar(10);
        // If something else changes the rotation while the car is inside, the exit must leave that
        // newer value alone.
        _rig.flyingAndLandingTargetRotationEuler = Vector3.One;
        MoveCar(20);
        Assert.Equal(Vector3.One, _rig.flyingAndLandingTargetRotationEuler);
    }

    private void MoveCar(float z)
    {
        _body.Position = new Vector3(0, 100, z);
        // Moving the body only sets its position. The four frames give the physics the steps it
        // needs to report the contact or its end.
        _run!.Step(4);
    }
}
