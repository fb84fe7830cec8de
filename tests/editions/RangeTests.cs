using Game;
using GameContent;
using Palvane.Engine;
using Palvane.Localization;

namespace Editions.Tests;

public class RangeTests
{
    [Fact]
    public void Weapon_found_in_flight_hides_no_controls_and_is_used_from_then_on()
    {
        using var run = Start(static () => Levels.Choose(1));
        var rail = Search.First<PowerScale>()!;
        Assert.True(run.StepUntil(() => rail.IsInGreen, 5));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
        run.Pointer.Up();
        var card = Search.First<PreGameplayBoard>()!.preGameplayButtonsGuiAnims[Weapons.Hammer];
        Assert.True(run.StepUntil(() => card.Object.Active && OnScreen(card).X < 1080, 10), "The hammer's button doesn't appear");
        run.Step(27);
        Assert.False(Covers(card, DistanceManager.Instance!.counterTxt!));
        Assert.False(Covers(card, Search.Named("gamePlay")!.AllBelow<Button>().First(static button => button.Object.Name == "Skip")));
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, 20));
        run.Step(60);
        Assert.False(card.Object.Active && OnScreen(card).X < 1080, "The hammer's button stays after the run");
        Assert.Equal(Weapons.Hammer, PreGameplayBoard.LastButtonIndex);
    }

    /// <summary>The marker on the power scale must stay where it was stopped, whether the finger stays down or not.</summary>
    [Fact]
    public void Stopping_higher_on_the_scale_throws_farther()
    {
        var metres = Enumerable.Range(0, 4).Select(Throw).ToArray();
        for (var i = 1; i < metres.Length; i++)
            Assert.True(metres[i] > 1.05f * metres[i - 1], string.Join(", ", metres));

        float Throw(int colour)
        {
            using var run = Start();
            var rail = Search.First<PowerScale>()!;
            Assert.True(run.StepUntil(() => rail.Reading < 0.1f, 5));
            Assert.True(run.StepUntil(() => rail.Reading > colour * 0.26f, 5));
            run.Pointer.Down(540, 1000);
            Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
            run.Step();
            var marker = rail.pointer.Transform.LocalPosition;
            Assert.True(run.StepUntil(static () => RagdollController.Ins is { physicRagdollEnabled: true }, 3));
            Assert.Equal(marker, rail.pointer.Transform.LocalPosition);
            if (colour % 2 == 0)
                run.Pointer.Up();
            Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 20));
            return NewCarCounterManager.Instance!.CarScript!.currentDistance;
        }
    }

    /// <summary>
    /// Two badly timed taps gain less than one good one, and a good tap gains less than a perfect one, wherever the scale was stopped.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 3)]
    [InlineData(2, 2)]
    public void Better_timed_taps_lead_farther(int level, int colour)
    {
        var metres = new[] { Distance(taps: 2, before: 0.45f), Distance(taps: 1, before: 0.14f), Distance(taps: 1, before: 0.03f) };
        Assert.True(metres[0] < metres[1] && metres[1] < metres[2], string.Join(", ", metres));
        // A single well-timed tap makes the throw at least a quarter longer.
        Assert.InRange(metres[1], 1.25f * Distance(taps: 0, before: 0), 100);

        float Distance(int taps, float before) => PlayTo(level, colour, taps, before).Metres;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Stopping_in_the_green_pays_coins(bool inGreen)
    {
        using var run = Start();
        var rail = Search.First<PowerScale>()!;
        Assert.True(run.StepUntil(() => rail.Reading < 0.1f, 5));
        Assert.True(run.StepUntil(() => rail.Reading > (inGreen ? 0.8f : 0.5f), 5));
        var coins = CoinsManager.Instance!.coinsValueFast;
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
        Assert.Equal(inGreen ? 100u : 0u, CoinsManager.Instance.coinsValueFast - coins);
        Assert.Equal(inGreen, PowerIndicator.power == 1);
    }

    [Fact]
    public void Every_throw_reaches_a_ring()
    {
        for (var level = 0; level < 3; level++)
            for (var colour = 0; colour < 4; colour++)
                Assert.True(PlayTo(level, colour, taps: 0, before: 0).Rings > 0, $"level {level}, colour {colour}");
    }

    /// <summary>The camera circles the character and hides objects in front of it, but never the bridge below.</summary>
    [Fact]
    public void Bridge_stays_visible_under_a_character_that_sits_on_it() => PlayTo(0, 3, taps: 1, before: 0.3f, static run =>
    {
        var bridge = Search.Named("Bridge")!.Get<MeshRenderer>()!;
        Assert.False(run.StepUntil(() => !bridge.Enabled, 1.5f));
    });

    /// <param name="before">How long before the best moment each tap comes, in seconds; negative: after it.</param>
    /// <returns>The distance in metres, and the number of rings that appeared.</returns>
    private static (float Metres, int Rings) PlayTo(
        int level,
        int colour,
        int taps,
        float before,
        Action<GameRun>? then = null,
        Action? watch = null,
        int upgrades = 0
    )
    {
        using var run = Start(() =>
        {
            Preferences.Set("attemptsEndCounter", 9);
            Preferences.Set("engineUpgradeIndex", upgrades);
            Preferences.Set("tiresUpgradeIndex", upgrades);
            Levels.Choose(level);
        });
        var rail = Search.First<PowerScale>()!;
        Assert.True(run.StepUntil(() => rail.Field == colour, 5));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
        var rings = 0;
        float? last = null;
        Assert.True(run.StepUntil(
            () =>
            {
                run.Pointer.Up();
                watch?.Invoke();
                var earlier = last;
                var now = TapHint.SecondsToBest;
                last = now;
                rings += now != null && !(now <= earlier) ? 1 : 0;
                if (taps > 0 && earlier > before && now <= before)
                {
                    taps--;
                    run.Pointer.Down(540, 1000);
                }
                return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            20));
        then?.Invoke(run);
        return (NewCarCounterManager.Instance!.CarScript!.currentDistance, rings);
    }

    /// <summary>The character has no upgrades, so only the player's skill counts.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Tapping_in_time_at_each_glove_leads_to_the_villain(bool inTime)
    {
        // The first run pauses at each glove until the player taps.
        using var run = Start(static () => Preferences.Set("attemptsEndCounter", 1));
        var rail = Search.First<PowerScale>()!;
        Assert.True(run.StepUntil(() => rail.IsInGreen, 5));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
        run.Pointer.Up();
        var gloves = Search.First<GloveHops>()!;
        Assert.True(run.StepUntil(
            () =>
            {
                if (!gloves.IsNow)
                    return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
                if (!inTime)
                    run.Step(60);
                run.Pointer.Down(540, 1000);
                run.Step();
                run.Pointer.Up();
                return false;
            },
            20));
        Assert.Equal(inTime, GameManager.win);
    }

    /// <summary>With upgrades, a weak throw is already so fast that a tap could throw the character over the villain.</summary>
    [Theory]
    [InlineData(0, 3, 1)]
    [InlineData(2, 8, 2)]
    public void Well_timed_tap_does_not_throw_the_character_over_the_villain(int level, int upgrades, int colour)
    {
        PlayTo(level, colour, taps: 9, before: 0.03f, upgrades: upgrades);
        Assert.True(GameManager.win);
    }

    /// <summary>
    /// The result names the side on which the villain was missed. The distance alone would suggest that the character reached him.
    /// </summary>
    [Theory]
    [InlineData(9, 9, "way_rightward")]
    [InlineData(0, 16, "way_above")]
    public void Result_says_on_which_side_the_villain_was_missed(float sideways, float up, string key)
    {
        using var run = Start();
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Stuntman.Thrown is not null, 5));
        run.Pointer.Up();
        RagdollController.Ins!.SetWholeRagdollVelocity(new Vector3(sideways, up, 34));
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 20));
        run.Step(120);
        var reason = Search.First<MissReason>()!.reason;
        Assert.True(reason.Object.Active);
        Assert.Equal(key, reason.LocalizedStringKey);
    }

    /// <summary>A much too early tap makes the character land among the boxes that hold the gloves.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Character_that_falls_short_does_not_sink_into_a_box(int level)
    {
        for (var colour = 0; colour < 4; colour += 3)
        {
            List<SpringGlove>? boxes = null;
            PlayTo(level, colour, taps: 1, before: 0.45f, watch: () =>
            {
                if (Stuntman.Thrown is not { ragdollMainRigid.Position: var at })
                    return;
                foreach (var box in boxes ??= Search.All<SpringGlove>())
                {
                    var to = at - box.Transform.Position;
                    Assert.False(
                        Math.Abs(to.X) < 1.2f && Math.Abs(to.Z) < 1.2f && to.Y < SpringGlove.BoxHeight,
                        $"{at} in the box at {box.Transform.Position}"
                    );
                }
            });
        }
    }

    private static GameRun Start(Action? prepare = null)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content("Dreskal"), Hooks = Product.Hooks() });
        prepare?.Invoke();
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Step(120);
        return run;
    }

    private static bool Covers(Component one, Component other)
    {
        var a = OnScreen(one);
        var b = OnScreen(other);
        return a.X < b.Z && b.X < a.Z && a.Y < b.W && b.Y < a.W;
    }

    /// <summary>The panel's left, lower, right and upper edge on the screen.</summary>
    private static Vector4 OnScreen(Component panel)
    {
        var rect = panel.Get<RectTransform>()!;
        var low = rect.ToWorld(new Vector3(rect.Area.Min, 0));
        var high = rect.ToWorld(new Vector3(rect.Area.Max, 0));
        return new(low.X, low.Y, high.X, high.Y);
    }
}
