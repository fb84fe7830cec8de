using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class LoserViewTests
{
    /// <summary>
    /// One edition of each kind: with a separate figure for the ending, a rider, a thrown character, a driver, and a camera other than
    /// <see cref="CameraMove"/>.
    /// </summary>
    [Theory]
    [InlineData("Harnuvo")]
    [InlineData("Olvane")]
    [InlineData("Helvoro")]
    [InlineData("Lemvorit")]
    [InlineData("Dreskal")]
    public void Losing_character_sits_between_title_and_dial_and_faces_the_player(string edition)
    {
        using var run = WaitingRun.Start(edition);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 40));
        run.Step(150);
        Assert.False(GameManager.win);
        var loser = Search.First<SoreLoser>()!;
        var camera = Camera.Main!;
        var head = camera.WorldToViewport(loser.Head!.Position);
        var seat = camera.WorldToViewport(loser.Seat!.Value);
        Assert.True(head is { X: > 0.4f and < 0.6f, Y: > 0.5f and < 0.62f, Z: > 0 }, $"head at {head}");
        Assert.True(seat is { X: > 0.4f and < 0.6f, Y: > 0.4f and < 0.5f }, $"seat at {seat}");
        Assert.InRange(Maths.Angle(loser.Head.Forward, camera.Transform.Position - loser.Head.Position), 0, 35);
        Assert.Empty(run.Failures);
    }

    [Fact]
    public void Character_who_is_stopped_in_the_air_falls_down_before_he_sits()
    {
        using var run = SkipInTheAir("Helvoro");
        run.Step(10);
        RagdollController.Ins!.SetWholeRagdollVelocity(default);
        var loser = Search.First<SoreLoser>()!;
        run.Step();
        Assert.Null(loser.Seat);
        Assert.True(run.StepUntil(() => loser.Seat is not null, seconds: 10));
    }

    [Fact]
    public void Loser_sits_on_top_of_his_puck_after_a_skip()
    {
        using var run = SkipInTheAir("Yorvane");
        var loser = Search.First<SoreLoser>()!;
        Assert.True(run.StepUntil(() => loser.Seat is not null, seconds: 20));
        run.Step(60);
        Assert.Equal(Search.Named("Puck")!.Get<Renderer>()!.Bounds.Max.Y, loser.Seat!.Value.Y, 0.05f);
    }

    [Fact]
    public void Rider_who_flies_through_a_slow_motion_zone_after_a_skip_sits_down()
    {
        using var run = SkipInTheAir("Harnuvo");
        // The zone in front of the target does this.
        CameraMove.Instance!.SetState(CameraMove.State.closeToTarget);
        Assert.True(run.StepUntil(static () => Search.First<SoreLoser>()!.Seat is not null, seconds: 30));
    }

    [Fact]
    public void Loser_who_still_sits_on_his_bike_is_shown_between_title_and_dial()
    {
        using var run = WaitingRun.Start("Olvane");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 30));
        run.Step(48);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 40));
        run.Step(150);
        var rider = Search.First<RagdollSimpleController>()!;
        Assert.False(rider.physicEnabled);
        Assert.InRange(Camera.Main!.WorldToViewport(rider.mainRigid!.Position).Y, 0.4f, 0.55f);
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Corvash")]
    public void Character_slides_after_the_landing_with_its_face_to_the_camera(string edition)
    {
        using var run = WaitingRun.Start(edition);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { physicRagdollEnabled: true }, seconds: 40));
        run.Step(60);
        Assert.Null(Search.First<SoreLoser>()!.Seat);
        var seen = Search.First<SeatSlide>()!.shownBones;
        var camera = Camera.Main!;
        var head = seen[DriverBody.Head];
        var hips = seen[DriverBody.Hips];
        Assert.InRange(Maths.Angle(head.Forward, camera.Transform.Position - head.Position), 0, 60);
        Assert.True(head.Position.Y > hips.Position.Y + 0.3f);
        Assert.True(camera.WorldToViewport(hips.Position) is { X: > 0.2f and < 0.8f, Y: > 0.2f and < 0.8f, Z: > 0 });
    }

    [Fact]
    public void Rider_thrown_off_high_up_starts_to_bounce_only_on_the_ground()
    {
        using var run = WaitingRun.Start("Corvash");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 40));
        var rider = RagdollController.Ins!;
        Assert.True(run.StepUntil(() => rider.ragdollMainRigid!.Position.Y < 4, seconds: 20));
        rider.EnablePhysicRagdoll();
        var slide = Search.First<SeatSlide>()!;
        var around = new Surroundings();
        var inAir = 0;
        var highest = 0f;
        for (var i = 0; i < 120; i++)
        {
            run.Step();
            var hips = slide.ragdollBones[DriverBody.Hips].Position;
            var above = slide.shownBones[DriverBody.Hips].Position.Y - hips.Y;
            highest = Math.Max(highest, above);
            if (highest > 0.3f || hips.Y - around.GroundBelow(hips + Vector3.UnitY) < 1)
                continue;
            inAir++;
            Assert.InRange(above, -0.01f, 0.2f);
        }
        Assert.True(inAir > 1 && highest > 0.6f, $"{inAir} frames in the air, {highest} m");
    }

    [Fact]
    public void Field_of_view_does_not_jump_when_the_result_screen_opens()
    {
        using var run = WaitingRun.Start("Wendral", upgrades: 1);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 40));
        Assert.True(Search.First<BelowTarget>()!.IsShown);
        for (var (frame, last) = (0, View()); frame < 90; frame++)
        {
            run.Step();
            Assert.InRange(View(), last - 2, last + 2);
            last = View();
        }

        static float View() => 2 * MathF.Atan(Camera.Main!.HalfHeight()) * Maths.ToDegrees;
    }

    private static GameRun SkipInTheAir(string edition)
    {
        var run = WaitingRun.Start(edition, runs: 6);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 40));
        run.Step(60);
        run.Pointer.Up();
        GameManager.Instance!.ButtonSoftResetGameplay();
        return run;
    }
}
