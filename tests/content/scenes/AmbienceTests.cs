using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class AmbienceTests
{
    /// <summary>Volume below which a sound can't be heard: about -80 dB.</summary>
    private const float Silence = 0.0001f;

    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Fenwarl")]
    [InlineData("Zumbrel")]
    [InlineData("Istrava")]
    [InlineData("Korvallo")]
    public void Every_kind_of_place_has_an_ambient_sound(string edition)
    {
        using var run = Start(edition);
        run.Step(300);
        List<float> heard = [];
        Sound.Tap = block => heard.AddRange(block.Span);
        run.Step(60);
        Assert.All(heard.Chunk(9600), static part => Assert.True(part.Max(Math.Abs) > Silence));
    }

    [Fact]
    public void Wind_is_heard_until_a_thrown_character_hits_something()
    {
        using var run = Start("Ulvestra");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        for (var i = 0; i < 20 && RagdollController.Ins is not { physicRagdollEnabled: true }; i++)
        {
            run.Pointer.Down(540, 900);
            run.Step(20);
            run.Pointer.Up();
            run.Step(10);
        }
        Assert.True(SfxManager.Instance!.IsPlaying(ClipType.flyLoopWingsuit));
        Assert.True(run.StepUntil(static () => !SfxManager.Instance!.IsPlaying(ClipType.flyLoopWingsuit), seconds: 20));
    }

    private static GameRun Start(string edition)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        return run;
    }
}
