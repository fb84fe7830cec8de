/*
 * Plays the slingshot mission of the Istrava edition: how far a pull sends the car, how the
 * mission is lost when the cars run out, and that a late success still counts. Build sets up the
 * mission, the camera and the cars. Draw presses and pulls but leaves the finger down, so each
 * test lets go itself, with OnSlingshotUp first and the pointer after it.
 */
using Game.Tests.Flow;

namespace Game.Tests.SideView;

public sealed class SlingshotCarTests
{
    private static readonly Vector3 Rest = new(0, 10, 0);

    // Test data: where the finger lets go of the slingshot, relative to its rest position, the percentage that the game shows, and the
    // fraction of the full force.
    [Theory]
    [InlineData(-8.4f, 0, "20%", 0.2f)]
    [InlineData(-13.5f, 0, "50%", 0.5f)]
    [InlineData(-24, 0, "100%", 1)]
    public void Pulling_the_slingshot_farther_makes_the_car_faster(float x, float y, string shown, float share)
    {
        using var run = Build(cars: 1);
        var slingshot = SlingshotController.Instance!;
        Draw(run, Rest + new Vector3(x, y, 0));
        Assert.Equal(shown, slingshot.slingshotTxt!.Text);
        // The car is fetched before the shot, so the checks stay with it whatever the slingshot
        // selects next.
        var car = slingshot.CurrentCar!;
        slingshot.OnSlingshotUp();
        run.Run.Pointer.Up();
        run.Run.Step(1);
        Assert.True(car.afterJump);
        // The slingshot pushes the car's body for one step, and the body pulls the wheels along. That makes the car a little slower.
        Assert.InRange(car.carRigid.Velocity.X, 90 * share - 0.01f, 101 * share + 0.01f);
        // The slingshot ignores presses while the car flies.
        slingshot.OnSlingshotDown();
        // A kinematic body would ignore its own flight, so a free body shows that the press did
        // not catch the car again.
        Assert.False(car.carRigid.Kinematic);
    }

    [Fact]
    public void Mission_is_lost_after_the_last_car()
    {
        using var run = Build(cars: 2);
        var slingshot = SlingshotController.Instance!;
        for (var shot = 0; shot < 2; shot++)
        {
            Assert.Equal(shot, slingshot.currentCarIndex);
            Draw(run, Rest - new Vector3(20, 0, 0));
            slingshot.OnSlingshotUp();
            run.Run.Pointer.Up();
            run.Run.Step(5);
            Assert.True(GameManager.inGameplay);
            FlowRun.Game.ButtonSoftResetGameplay();
        }
        // The reset after the last shot does not end the mission at once: the game board is still
        // shown, and the result page follows within the next three seconds.
        Assert.Equal(Board.gamePlayLO, FlowRun.Boards.CurrentBoard);
        Assert.True(run.Run.StepUntil(static () => FlowRun.Boards.CurrentBoardIs(Board.liveOps_resultPage), 3));
        Assert.Equal("OUT OF AMMO", LiveOpsManager.Instance!.missionTxt!.Text);
        Assert.True(slingshot.blockInput);
        Assert.False(GameManager.inGameplay);
    }

    [Fact]
    public void Mission_can_still_be_won_after_the_last_car_was_skipped()
    {
        using var run = Build(cars: 1);
        Draw(run, Rest - new Vector3(20, 0, 0));
        SlingshotController.Instance!.OnSlingshotUp();
        run.Run.Pointer.Up();
        run.Run.Step(5);
        FlowRun.Game.ButtonSoftResetGameplay();
        // Thirty steps fall into the delay between the last skip and the result page, so the
        // success arrives before the loss. The 240 steps after it are longer than that delay, so a
        // loss that was still pending would show by then.
        run.Run.Step(30);
        LiveOpsManager.Instance!.LiveOpsSuccess();
        run.Run.Step(240);
        Assert.NotEqual("OUT OF AMMO", LiveOpsManager.Instance.missionTxt!.Text);
        Assert.NotEqual(0, Time.Scale);
    }

    private static void Draw(FlowRun run, Vector3 to, bool pulls = true)
    {
        // The pull is made in screen space, so the scene needs a main camera. The press gets a
        // step of its own before the slingshot hears of it, and ten more steps let the handle
        // follow the finger. If pulls is false, the finger goes down at the target and does not
        // move.
        var point = Camera.Main!.WorldToScreen(to);
        var from = pulls ? Camera.Main.WorldToScreen(Rest) : point;
        run.Run.Pointer.Down(from.X, from.Y);
        run.Run.Step(1);
        SlingshotController.Instance!.OnSlingshotDown();
        run.Run.Pointer.Move(point.X, point.Y);
        run.Run.Step(10);
    }

    private static FlowRun Build(int cars) => SideViewRun.Start(
        s =>
        {
            var missions = s.Object("Missions").Add<LiveOpsManager>();
            missions.liveOpsType = LiveOpsEnumType.Slingshot2D;
            missions.missionsParameters = [new() { rewardValue = 300 }];
            missions.missionTxt = Ui.Element<UiText>(Ui.Canvas("Canvas"), "Mission", Place.Sized(100, 50));
            var rig = s.Object("Rig", at: Rest);
            var camera = s.Object("Camera", rig, new Vector3(0, 0, -80));
            camera.Tag = Camera.MainTag;
            camera.Add<Camera>();
            var view = rig.Add<CameraMove2D>();
            // Equal distances rule out any zoom, so a world position keeps its place on the screen
            // while the slingshot is drawn.
            view.cameraDistance0 = view.cameraDistance1 = new Vector3(0, 0, -80);

            var slingshot = s.Object("Slingshot", at: Rest).Add<SlingshotController>();
            // On a hull of mass 100, one physics step of 0.02 seconds turns this force into 500000
            // × 0.02 / 100 = 100 units per second. A share of 0.2 gives about 20, and the limits
            // in the speed test are built around that.
            slingshot.slingshotForce = 500000;
            slingshot.line = s.Object("Line").Add<LineRenderer>();
            slingshot.line.SetPoints([Rest, Rest, Rest]);
            slingshot.slingshotHandle = s.Object("Handle", at: Rest).Transform;
            slingshot.carParent = s.Object("Seat", slingshot.slingshotHandle.Object, euler: new Vector3(0, -90, 0)).Transform;
            slingshot.slingshotTxt = s.Object("Text").Add<TextMesh>();
            slingshot.cars = new CarSlingshotController[cars];
            for (var i = 0; i < cars; i++)
            {
                var holder = s.Object("Holder", at: Rest + new Vector3(10, 0, 0));
                var (hull, front, back) = SideViewRun.AddBodies(s, holder);
                var car = slingshot.cars[i] = hull.Add<CarSlingshotController>();
                car.frontwheel = front;
                car.backwheel = back;
                // The holder is switched off last, when the car is complete, so waiting cars take
                // no part in the physics.
                holder.SetActive(false);
            }
        },
        MultiProjectTypeEnum.Istrava);
}
