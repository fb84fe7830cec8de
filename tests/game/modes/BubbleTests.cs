/*
 * Checks speech bubbles and the bounce sound of the ball. The bubble tests start a fresh run, put
 * a Bubble in a scene and advance it by frames, so the expected states depend on the step counts
 * between calls. The sound and picture tests call static methods and compare their results
 * directly.
 */
namespace Game.Tests.Modes;

public class BubbleTests
{
    /// <summary>
    /// The upper bound is exclusive unless it equals the lower one: 2 and 4 give 2 or 3 pictures, 1
    /// and 1 give 1. The number of names caps the result, so 8 and 9 give 6.
    /// </summary>
    [Theory]
    [InlineData(2, 4, 2, 3)]
    [InlineData(1, 1, 1, 1)]
    [InlineData(6, 6, 6, 6)]
    [InlineData(8, 9, 6, 6)]
    public void Speech_consists_of_a_few_different_pictures(int min, int max, int fewest, int most)
    {
        using var run = FreshRun.Start();
        string[] names = ["a", "b", "c", "d", "e", "f"];
        var counts = Enumerable.Range(0, 60).Select(_ => Bubble.GetEmoji(names, min, max).Count()).ToArray();
        Assert.Equal((fewest, most), (counts.Min(), counts.Max()));
    }

    [Theory]
    [InlineData(0, 0, 1.5f, 0.3f)]
    [InlineData(3, 50, 1, 1)]
    [InlineData(9, 200, 1, 1)]
    public void Longer_flight_makes_a_deeper_and_louder_bounce(float interval, float speed, float pitch, float volume) =>
        Assert.Equal((pitch, volume), BallController.BounceSound(interval, speed));

    [Fact]
    public void Closed_speech_bubble_stays_closed_until_a_new_speech()
    {
        using var run = FreshRun.Start();
        run.Load(static s =>
        {
            var pop = s.Object("Bubble").Add<AnimatedObject>();
            pop.useScale = true;
            pop.animDuration = 0.25f;
            pop.scaleCurve = Curve.Line(0, 0, 0.25f, 1);
            pop.Object.Add<Bubble>().bubbleAnim = pop;
        });
        run.Step();
        var bubble = Search.First<Bubble>()!;
        bubble.Change(new(["a"], 1, 1, 1, 1, false, false));
        run.Step(5);
        Assert.Equal(0, bubble.Transform.LocalScale.X, 0.01f);
        // The opening animation lasts 0.25 s, so 60 more steps are ample for reaching full scale.
        run.Step(60);
        Assert.Equal(1, bubble.Transform.LocalScale.X, 0.01f);
    }

    [Fact]
    public void New_speech_replaces_the_old_one_and_ends()
    {
        using var run = FreshRun.Start();
        run.Load(static s => s.Object("Bubble").Add<Bubble>());
        var bubble = Search.First<Bubble>()!;
        bubble.Show(new(["a"], 1, 1, 1, 1, false, true));
        run.Step(30);
        bubble.Change(new(["b"], 1, 1, 1, 1, false, true));
        run.Step(10);
        bubble.Change(new(["c"], 1, 1, 1, 1, false, false));
        run.Step(50);
        Assert.True(bubble.isShowed);
        // Counted from the last speech, the bubble still shows after 50 steps and must be gone
        // after 160.
        run.Step(110);
        Assert.False(bubble.isShowed);
    }
}
