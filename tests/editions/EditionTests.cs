using System.Text.RegularExpressions;
using Game;
using GameContent;
using Palvane;
using Palvane.Engine;
using Palvane.Localization;

namespace Editions.Tests;

/// <summary>Every edition is a game: a weak player loses it, one who bought upgrades wins it, and he can read what it says.</summary>
public sealed partial class EditionTests
{
    // One row for each edition that starts with a press anywhere: how many levels of the first two upgrades are enough.
    [Theory]
    [InlineData("Ulvestra", 7)]
    [InlineData("Dreskal", 4)]
    [InlineData("Fenwarl", 4)]
    [InlineData("Varnoque", 4)]
    [InlineData("Yorvane", 4)]
    [InlineData("Zumbrel", 4)]
    [InlineData("Brisolt", 4)]
    [InlineData("Estrago", 4, -200)]
    [InlineData("Helvoro", 4)]
    [InlineData("Marquesh", 4)]
    [InlineData("Elmaric", 4)]
    [InlineData("Gostrel", 5)]
    [InlineData("Lussomar", 4)]
    [InlineData("Sarvedel", 7)]
    [InlineData("Jastreva", 4)]
    [InlineData("Lemvorit", 4)]
    [InlineData("Bexhal", 5)]
    [InlineData("Dunevro", 5)]
    [InlineData("Abrelo", 5)]
    [InlineData("Nexilo", 5)]
    [InlineData("Sorvello", 5)]
    [InlineData("Tavrinel", 5)]
    [InlineData("Gorvatch", 9)]
    [InlineData("Wendral", 5)]
    [InlineData("Pellamar", 6)]
    [InlineData("Ithrane", 6)]
    [InlineData("Corvash", 4)]
    [InlineData("Quenvoss", 5)]
    [InlineData("Ostrivo", 8)]
    [InlineData("Harnuvo", 4)]
    [InlineData("Olvane", 4)]
    [InlineData("Farrowen", 6)]
    public void The_first_target_is_missed_without_upgrades_and_hit_with_them(string edition, int upgrades, float againstWind = 0)
    {
        Assert.False(Wins(edition, level: 0, upgrades: 0));
        Assert.True(Wins(edition, level: 0, upgrades, aside: againstWind));
    }

    [Theory]
    [InlineData("Ulvestra")]
    [InlineData("Dreskal")]
    [InlineData("Fenwarl")]
    [InlineData("Varnoque")]
    [InlineData("Yorvane")]
    [InlineData("Zumbrel")]
    [InlineData("Brisolt")]
    [InlineData("Estrago", -200, -310)]
    [InlineData("Helvoro")]
    [InlineData("Marquesh")]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    [InlineData("Jastreva")]
    [InlineData("Lemvorit")]
    [InlineData("Bexhal")]
    [InlineData("Dunevro")]
    [InlineData("Abrelo")]
    [InlineData("Nexilo")]
    [InlineData("Sorvello")]
    [InlineData("Tavrinel")]
    [InlineData("Gorvatch")]
    [InlineData("Wendral")]
    [InlineData("Corvash")]
    [InlineData("Quenvoss")]
    [InlineData("Ostrivo")]
    [InlineData("Harnuvo")]
    [InlineData("Olvane")]
    public void Nobody_buys_so_much_that_he_flies_over_a_target(string edition, float againstWind = 0, float againstMoreWind = 0)
    {
        foreach (var (level, aside) in ((int, float)[])[(0, againstWind), (2, againstMoreWind)])
            Assert.True(Wins(edition, level, upgrades: 150, hit: 2, aside), $"level {level}");
    }

    [Theory]
    [InlineData("Bexhal", 12)]
    [InlineData("Dunevro", 20)]
    [InlineData("Dunevro", 34)]
    [InlineData("Gorvatch", 16)]
    [InlineData("Ithrane", 16)]
    public void More_upgrades_win_the_first_level_too(string edition, int upgrades)
    {
        Assert.True(Wins(edition, level: 0, upgrades));
    }

    [Fact]
    public void A_vehicle_stays_on_its_pad_until_somebody_plays()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Wendral"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(60);
        var before = RearWheelDrive.WorldPos;
        run.Step(1200);
        Assert.InRange(Vector3.Distance(before, RearWheelDrive.WorldPos), 0, 0.1f);
    }

    /// <summary>Its impacts pay; two that listen would pay twice.</summary>
    [Fact]
    public void One_listens_to_the_impacts_of_a_ball()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Fenwarl"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        run.Step(60);
        var listener = Assert.Single(Search.All<RagdollSoundController>());
        Assert.True(listener.addHitPoints);
        Assert.Same(RagdollController.Ins!.ragdollMainRigid!.Object, listener.Object);
    }

    /// <summary>
    /// What no upgrade does for the player: he drives on after the landing, skips over water, flies up and down to the next
    /// bottle, and lets himself fall into a target that he would fly over.
    /// </summary>
    private static void PlayOn(GameRun run)
    {
        // A car that stands has come as far as it can: the run ends when nobody drives it on.
        if (CarController.Instance is { afterJumpDelay: true, IsOnGround: true })
            Hold(run, CarController.Velocity.Length() > 1);
        if (Search.First<SkippingStone>() is { IsNow: true })
            Hold(run, !PlayerInput.PointerHeld);
        else if (RagdollController.Ins is { isAloft: true } flier && flier.Get<Jets>() is { } jets)
            Hold(run, jets.IsToHold && !flier.Get<TargetDive>()!.IsToLetGo);
        else if (RagdollController.Ins is { IsSteered: true } hero && hero.Get<TargetDive>() is { } dive)
            Hold(run, !dive.IsToLetGo);
    }

    private static void Hold(GameRun run, bool isDown)
    {
        if (isDown && !PlayerInput.PointerHeld)
            run.Pointer.Down(540, 1000);
        else if (!isDown && PlayerInput.PointerHeld)
            run.Pointer.Up();
    }

    /// <param name="hit">The button of the strongest way to start.</param>
    /// <param name="aside">How far the finger moves after the start.</param>
    private static bool Wins(string edition, int level, int upgrades, int hit = 0, float aside = 0)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Levels.Choose(level);
        // The lessons of the first runs stop the time.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        // Who has bought something has tried this level before.
        Preferences.Set("AttemptsPerLevel", upgrades == 0 ? 0 : 1);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        // Where each level has upgrades of its own.
        Preferences.Set($"engineUpgradeIndex{level + 1}", upgrades);
        Preferences.Set($"tiresUpgradeIndex{level + 1}", upgrades);
        Preferences.Set("TotalLevelID", level + 1);
        Preferences.Set($"h{hit}l{level}", 1);
        Preferences.Set($"bti{level + 1}", hit);
        run.Load("Main");
        Assert.True(
            run.StepUntil(
                static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance is null or { IsCarLoaded: true },
                10
            )
        );
        // By chance he may hold what is strong enough.
        if (upgrades > 0)
            Search.Named("Keeper")?.SetActive(false);
        run.Step(120);
        CheckTexts();
        CheckBodies();
        // Where a needle swings, he stops it in the middle.
        if (Search.First<PowerIndicator>() is { } needle)
            Assert.True(run.StepUntil(() => Math.Abs(needle.currentAngle) < 5, 5));
        if (Search.First<Windup>() is { } rail)
            Assert.True(run.StepUntil(() => rail.IsInGreen, 5));
        // Where the end of the ramp is drawn, he takes the one to begin with.
        LineCreator.Instance?.RevertDefaultLines();
        run.Pointer.Down(540, 1000);
        if (Search.First<KickAim>() is not null)
        {
            run.Step(2);
            run.Pointer.Up();
        }
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3), "it starts");
        run.Pointer.Move(540 + aside, 1000);
        run.Step(30);
        CheckTexts();
        // Seen from the side, a finger that stays down turns the car over and over.
        if (CarController.Instance is not null && run.StepUntil(static () => CarController.Instance is { afterJumpDelay: true }, 20))
            run.Pointer.Up();
        Assert.True(
            run.StepUntil(
                () =>
                {
                    if (upgrades > 0)
                        PlayOn(run);
                    return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
                },
                60),
            "it ends");
        run.Pointer.Up();
        run.Step(90);
        CheckTexts();
        Assert.Equal(0, run.Exceptions);
        return GameManager.win || FinishTrigger.IsDone;
    }

    /// <summary>The pose of the animated body goes over to the ragdoll part by part.</summary>
    private static void CheckBodies()
    {
        if (
            RagdollController.Ins is not { noCopyPosToRagdoll: false } character
            || character.anim == null
            || character.ragdollObject == null
        )
            return;
        List<Transform> animated = [], loose = [];
        character.CollectChildren(animated, character.anim.Transform);
        character.CollectChildren(loose, character.ragdollObject.Transform);
        Assert.Equal(animated.Select(static part => part.Name), loose.Select(static part => part.Name));
    }

    /// <summary>None that a player sees is the name of a text.</summary>
    private static void CheckTexts()
    {
        foreach (var text in Search.All<UiText>())
        {
            Assert.DoesNotMatch(TextKey(), text.Text);
            if (text is Label { LocalizedStringKey: { Length: > 0 } key })
                Assert.True(Core.Localization!.TryGetString(key, out _), key);
        }
    }

    [GeneratedRegex("[a-z]_[a-z]")]
    private static partial Regex TextKey();
}
