using System.Text.RegularExpressions;
using Game;
using GameContent;
using Palvane;
using Palvane.Engine;
using Palvane.Localization;

namespace Editions.Tests;

/// <summary>Plays every edition: the target is missed without upgrades and hit with them, and all texts are readable.</summary>
public sealed partial class EditionTests
{
    // Editions whose runs start with a touch anywhere. To hit the target, the vehicle needs the given number of engine upgrades and as many
    // boost upgrades.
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
    public void First_target_is_missed_without_upgrades_and_hit_with_them(string edition, int upgrades, float againstWind = 0)
    {
        Assert.False(Wins(edition, level: 0, upgrades: 0));
        Assert.True(Wins(edition, level: 0, upgrades, sideways: againstWind));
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
    public void Vehicles_with_very_many_upgrades_still_hit_the_target(string edition, float againstWind = 0, float againstMoreWind = 0)
    {
        foreach (var (level, sideways) in ((int, float)[])[(0, againstWind), (2, againstMoreWind)])
            Assert.True(Wins(edition, level, upgrades: 150, hit: 2, sideways), $"level {level}");
    }

    [Theory]
    [InlineData("Bexhal", 12)]
    [InlineData("Dunevro", 20)]
    [InlineData("Dunevro", 34)]
    [InlineData("Gorvatch", 16)]
    [InlineData("Ithrane", 16)]
    public void First_level_is_won_with_more_upgrades_than_needed(string edition, int upgrades)
    {
        Assert.True(Wins(edition, level: 0, upgrades));
    }

    [Fact]
    public void Vehicle_stays_on_its_pad_until_the_run_starts()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Wendral"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(60);
        var before = RearWheelDrive.WorldPos;
        run.Step(1200);
        Assert.InRange(Vector3.Distance(before, RearWheelDrive.WorldPos), 0, 0.1f);
    }

    /// <summary>Each impact of the ball pays coins. If two components listened to the impacts, the coins would be paid twice.</summary>
    [Fact]
    public void Only_one_component_listens_to_the_ball_s_impacts()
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
    /// Does what the player has to do in every run, whatever the upgrades: drive on after the landing, skip over water, fly up or
    /// down to the next bottle, and let go in time to drop into the target.
    /// </summary>
    private static void PlayOn(GameRun run)
    {
        // A car that has stopped can't get any farther. Letting go ends the run.
        if (CarController.Instance is { afterJumpDelay: true, IsOnGround: true })
            Hold(run, CarController.Velocity.Length() > 1);
        if (Search.First<SkippingStone>() is { IsNow: true })
            Hold(run, !PlayerInput.PointerHeld);
        else if (RagdollController.Ins is { isAloft: true } flier && flier.Get<Jets>() is { } jets)
            Hold(run, jets.IsToHold);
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

    /// <param name="hit">Index of the kick or weapon that starts the run. Higher ones are stronger.</param>
    /// <param name="sideways">How far the finger moves sideways after the start of the run, in pixels.</param>
    private static bool Wins(string edition, int level, int upgrades, int hit = 0, float sideways = 0)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Levels.Choose(level);
        // Skips the lessons of the first runs, which pause the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        // A player who has bought upgrades has played this level before.
        Preferences.Set("AttemptsPerLevel", upgrades == 0 ? 0 : 1);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        // In some editions each level has its own upgrades.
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
        // A goalkeeper may by chance save a ball that is strong enough.
        if (upgrades > 0)
            Search.Named("Keeper")?.SetActive(false);
        run.Step(120);
        CheckTexts();
        CheckBodies();
        // If there is a power needle, stop it in the middle.
        if (Search.First<PowerIndicator>() is { } needle)
            Assert.True(run.StepUntil(() => Math.Abs(needle.currentAngle) < 5, 5));
        if (Search.First<PowerScale>() is { } rail)
            Assert.True(run.StepUntil(() => rail.IsInGreen, 5));
        // If the player draws the ramp, use the suggested one.
        LineCreator.Instance?.RevertDefaultLines();
        run.Pointer.Down(540, 1000);
        if (Search.First<KickAim>() is not null)
        {
            run.Step(2);
            run.Pointer.Up();
        }
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3), "The run doesn't start");
        run.Pointer.Move(540 + sideways, 1000);
        run.Step(30);
        CheckTexts();
        // In the side view, holding the finger down keeps turning the car over.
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
            "The run doesn't end");
        run.Pointer.Up();
        run.Step(90);
        CheckTexts();
        Assert.Empty(run.Failures);
        return GameManager.win || FinishTrigger.IsDone;
    }

    /// <summary>
    /// Checks that the ragdoll has the same limbs as the animated body. When the ragdoll takes over, each limb copies the pose of the
    /// same limb of the animated body.
    /// </summary>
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

    /// <summary>Checks that no text on the screen shows its translation key instead of the translation.</summary>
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
