using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class RunBoardTests
{
    /// <summary>Editions with many texts on the screen: in first runs, which show extra hints, and with enough upgrades to win.</summary>
    [Theory]
    [InlineData("Morvalt", 1, 0, "English")]
    [InlineData("Morvalt", 0, 10, "German")]
    [InlineData("Morvalt", 3, 14, "German")]
    [InlineData("Sorvello", 0, 8, "German")]
    [InlineData("Farrowen", 0, 6, "German")]
    [InlineData("Marquesh", 0, 0, "German")]
    [InlineData("Ulvestra", 0, 8, "German")]
    [InlineData("Varnoque", 0, 8, "German")]
    [InlineData("Wendral", 0, 8, "German")]
    [InlineData("Bexhal", 0, 8, "German")]
    [InlineData("Olvane", 0, 0, "English")]
    [InlineData("Elmaric", 0, 0, "German")]
    [InlineData("Yorvane", 0, 5, "English")]
    public void Texts_and_gauges_never_overlap_or_leave_the_screen_during_a_run(
        string edition,
        int level,
        int upgrades,
        string language
    ) => Assert.Empty(Play(edition, level, upgrades, language));

    [Fact]
    public void Level_aim_disappears_at_once_when_the_distance_takes_its_place()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() });
        Product.ChooseLevel(5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, seconds: 10));
        run.Step(120);
        run.Pointer.Down(540, 1000);
        var aim = Search.Named("Aim")!.Get<CanvasGroup>()!;
        var wasSeen = false;
        Assert.True(
            run.StepUntil(
                () =>
                {
                    if (NewCarCounterManager.Instance!.CarScript!.currentDistance > 0)
                        return true;
                    wasSeen = aim.Alpha > 0;
                    return false;
                },
                seconds: 20
            )
        );
        run.Step(2);
        Assert.True(wasSeen);
        Assert.False(aim.Object.Active && aim.Alpha > 0);
    }

    /// <summary>After some runs fewer hints are shown, and the instructions for the flight appear.</summary>
    [Fact]
    public void Pay_does_not_cover_the_instructions_in_flight()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Jastreva"), Hooks = Product.Hooks() });
        Product.PlayBefore(5, level: 0);
        Assert.Empty(Watch(run, "English", sway: 0));
    }

    private static SortedSet<string> Play(string edition, int level, int upgrades, string language)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Product.ChooseLevel(level);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        return Watch(run, language, sway: 200);
    }

    /// <param name="sway">How far the held finger moves to both sides, in pixels.</param>
    private static SortedSet<string> Watch(GameRun run, string language, float sway)
    {
        run.Load("Main");
        Assert.True(
            run.StepUntil(
                static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance is null or { IsCarLoaded: true },
                seconds: 10
            )
        );
        Core.Localization!.SetActiveLanguage(language);
        run.Step(120);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 3));
        // Wait until the menu has slid out.
        run.Step(60);
        var reader = new ScreenReader();
        for (var frame = 0; !BoardManager.Instance!.CurrentBoardIs(Board.resultPage); frame += ScreenReader.CheckInterval)
        {
            Assert.True(frame < 60 * 60, "The run doesn't end");
            run.Step(ScreenReader.CheckInterval);
            run.Pointer.Move(540 + sway * MathF.Sin(frame / 60f), 1000);
            reader.Look();
        }
        run.Pointer.Up();
        return reader.Faults;
    }
}
