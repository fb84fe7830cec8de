using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class WaitingCharacterTests
{
    [Theory]
    [InlineData("Yorvane")]
    [InlineData("Estrago")]
    [InlineData("Helvoro")]
    [InlineData("Ulvestra")]
    [InlineData("Varnoque")]
    [InlineData("Zumbrel")]
    [InlineData("Brisolt")]
    [InlineData("Dreskal")]
    public void Menu_shows_the_character_large_in_front_of_the_target(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        var camera = Camera.Main!;
        var seen = Search.First<TurnedToPlayer>()!.shownBones;
        var head = camera.WorldToViewport(seen[DriverBody.Head].Position);
        var foot = camera.WorldToViewport(seen[^1].Position);
        var target = camera.WorldToViewport(SceneTarget.Ins!.EndPos);
        Assert.True(head is { X: > 0.25f and < 0.85f, Y: < 0.8f }, $"head at {head}");
        Assert.True(foot.Y > 0.25f && head.Y - foot.Y > 0.15f, $"head at {head}, foot at {foot}");
        Assert.True(target is { X: > 0.02f and < 0.98f, Y: > 0.25f and < 0.9f, Z: > 0 }, $"target at {target}");
        Assert.InRange(Maths.Angle(seen[DriverBody.Hips].Forward, camera.Transform.Position - seen[DriverBody.Hips].Position), 0, 50);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Stuntman.Thrown is not null, seconds: 5));
        for (var frame = 0; frame < 90; frame++)
        {
            run.Step();
            var hips = camera.WorldToViewport(Stuntman.Thrown!.ragdollMainRigid!.Position);
            Assert.True(hips is { X: > 0.1f and < 0.9f, Y: > 0.2f and < 0.9f, Z: > 0 }, $"at {hips}, {frame} frames after the hit");
        }
        Assert.Empty(run.Failures);
    }

    [Fact]
    public void Camera_follows_a_character_selected_right_before_the_run()
    {
        using var run = WaitingRun.Start("Zumbrel");
        var roster = NewCarCounterManager.Instance!;
        roster.CallLater(() => roster.ChangeCar(roster.CarParameters.Length - 1, true), 0.1);
        Assert.True(run.StepUntil(() => roster.SelectedCarSettings is { name: VillainArt.Name } && roster.IsCarLoaded, seconds: 5));
        run.Step(60);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Stuntman.Thrown is not null, seconds: 5));
        run.Step(90);
        Assert.InRange(Camera.Main!.WorldToViewport(Stuntman.Thrown!.ragdollMainRigid!.Position).X, 0.4f, 0.6f);
    }
}
