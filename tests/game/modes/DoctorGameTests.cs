/*
 * Tests the treatment mini-games: how the tool reaches targets, how progress, patience and rewards
 * develop, and what happens on a win or a loss. Most tests build a scene with Load, start the
 * game, then move the tool directly or through the pointer and step the run. xUnit creates a new
 * instance of the class per test case, so the constructor and Dispose frame each one with its own
 * run. Further tests cover treatment animations, the tool selection, the patience bar with its
 * coin labels, and the unlocking of the clinic by a video.
 */
using Game.Tests.Flow;

namespace Game.Tests.Modes;

public sealed class DoctorGameTests : IDisposable
{
    /// <summary>
    /// Length of one step in seconds. The electrode test uses it to take one step of scrolling off
    /// the positions it reads.
    /// </summary>
    private const float Frame = 1 / 60f;

    private readonly GameRun _run = FreshRun.Start();

    /// <summary>
    /// The power is static and outlives a test, and the patience test raises it to 1.2, so each
    /// test case begins by setting it to 1.
    /// </summary>
    public DoctorGameTests() => PowerIndicator.power = 1;

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Loads a mini-game in which the player treats a patient. The patient waits for 5 s, each target takes 0.5 s, and the tool reaches
    /// 1 m far.
    /// </summary>
    private T Load<T>(Vector2[] targets, Action<SceneBuilder, T>? more = null) where T : MiniGameBase
    {
        T? game = null;
        _run.Load(s =>
        {
            s.Object("Upgrades").Add<CarParameterManager>().priceCurve = Curve.Constant(100);
            game = s.Object("Game").Add<T>();
            game.camera = s.Object("Camera", at: new(0, 0, -20)).Add<Camera>();
            game.camera.Orthographic = true;
            // The view is 20 units high, which makes one unit 96 pixels on a screen 1920 pixels
            // high. Tests convert world positions to pointer positions with this factor, starting
            // from the centre at (540, 960).
            game.camera.HalfHeight = 10;
            game.cursorDepth = s.Object("Depth", at: new(0, 0, 20)).Transform;
            game.fingerOffset = new(0, 1, 0);
            game.tool = s.Object("Tool", game.Object);
            game.patienceCurve = Curve.Constant(5);
            game.actionTime = Curve.Constant(0.5f);
            game.radiusCurve = Curve.Constant(1);
            // Targets lie at depth 3, but depth doesn't count towards the reach: the tool treats
            // them from depth 0 although it reaches only 1 m.
            foreach (var at in targets)
            {
                var target = s.Object("Target", game.Object, new(at, 3)).Add<DoctorMiniGameTarget>();
                target.target = s.Object("Spot", target.Object).Transform;
                target.movableElement = s.Object("Thing", target.Object).Transform;
                game.allMiniGameTargets.Add(target);
            }
            // The extra setup runs once the targets exist and before the first step, so it can
            // fill fields that the game needs from its start.
            more?.Invoke(s, game);
        });
        // The game has already lived through one step when a test receives it. Expected positions
        // of moving things must include that step.
        _run.Step();
        return game!;
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.02f, $"{actual} is not {expected}");

    [Fact]
    public void Tool_follows_the_finger_with_a_delay_and_a_longer_reach()
    {
        // The only target is far out of reach, so nothing is treated and the patience time has to
        // stay at 0.
        var game = Load<MiniGameBase>([new(9, 9)]);
        _run.Pointer.Down(540 + 96 * 2, 960 + 96 * 3);
        game.StartMiniGame();
        // The tool hasn't moved after two steps but has arrived after five. The finger is at (2,
        // 3): sideways 2 becomes 3, and the finger offset raises 3 to 4.
        _run.Step(2);
        AssertNear(default, game.tool.Transform.Position);
        _run.Step(3);
        AssertNear(new(3, 4, 0), game.tool.Transform.Position);
        _run.Pointer.Up();
        // Lifting the finger leaves the tool where it is.
        _run.Step(10);
        AssertNear(new(3, 4, 0), game.tool.Transform.Position);
        Assert.Equal(0, game.time);
    }

    [Theory]
    [InlineData(0.5f, 0.3f, 2)]
    [InlineData(0.3f, 0.5f, 1)]
    [InlineData(0.3f, 1, 1)]
    public void Targets_within_reach_are_treated_nearest_first(float first, float second, int joined)
    {
        var game = Load<DoctorMGRemoveMark>([new(first, 0), new(second, 0)]);
        Assert.Empty(game.currTargets);
        game.StartMiniGame();
        _run.Step();
        // The order in the list matters for the first step. With distances 0.5 and 0.3 both
        // targets join at once, while with 0.3 and 0.5 the farther one has to wait for the second
        // step.
        Assert.Equal(joined, game.currTargets.Count);
        _run.Step();
        // A target at exactly 1 m is out of reach, so the last case stays at one target.
        Assert.Equal(second < 1 ? 2 : 1, game.currTargets.Count);
    }

    [Fact]
    public void Treatment_keeps_its_progress_pays_per_target_and_wins_once()
    {
        var game = Load<DoctorMGPicking>([new(0, 0), new(6, 0), new(-6, 0), new(0, 6)]);
        var wins = 0;
        var losses = 0;
        game.OnWinMGEvent.Add(() => wins++);
        game.OnLoseMGEvent.Add(() => losses++);
        game.StartMiniGame();
        Assert.InRange(game.totalReward, 150, 200);
        Assert.Equal(MathF.Truncate(game.totalReward), game.totalReward);
        // The first target lies right under the tool, so no pointer is needed. 18 steps are 0.3 s
        // of the 0.5 s a target takes, which gives 0.6.
        _run.Step(18);
        var target = game.allMiniGameTargets[0];
        Assert.Equal(0.6f, target.progress, 2);
        Assert.Equal(0.6f, MiniGameBase.Progress, 2);
        // Once the tool works on a target, the target stays active even a little beyond the tool's usual reach.
        game.tool.Transform.Position = new(1.59f, 0, 0);
        // One more step adds 1/60 s of 0.5 s, about 0.033, so the target is still being treated at
        // 1.59 m. At 1.61 m it is let go.
        _run.Step();
        Assert.Equal(0.633f, target.progress, 2);
        game.tool.Transform.Position = new(1.61f, 0, 0);
        _run.Step(30);
        Assert.Equal(0.633f, target.progress, 2);
        // The shared progress falls back to 0 when no target is being treated, while the target
        // itself keeps its 0.633 for later.
        Assert.Equal(0, MiniGameBase.Progress);
        foreach (var next in game.allMiniGameTargets)
        {
            game.tool.Transform.Position = next.Transform.Position;
            // A full treatment takes 0.5 s, so 0.6 s leaves a few frames for the tool to take hold
            // of the target.
            Assert.True(_run.StepUntil(() => next.done, 0.6f));
        }
        // The collected sum is expected to be 50 above the reward for the targets.
        Assert.Equal(50 + game.totalReward, MiniGameBase.collectedReward, 2);
        _run.Step(2);
        // The game is already won here. Neither call may raise an event again or turn the win into
        // a loss, which the counters check at the end.
        game.MiniGameWin();
        game.MiniGameLose();
        Assert.Equal((true, false, 1f), (game.isWin, game.isLose, MiniGameBase.MiniGameProgress));
        Assert.True(game.isDuring);
        // The win is known at once, but the game remains in progress for a moment before it ends
        // and hides the tool.
        _run.Step(12);
        Assert.Equal((false, false), (game.isDuring, game.tool.Active));
        Assert.Equal((1, 0), (wins, losses));
    }

    [Fact]
    public void Patience_runs_from_the_first_touch_and_lasts_longer_with_a_better_tool()
    {
        PowerIndicator.power = 1.2f;
        var game = Load<DoctorMGRemoveMark>([new(3, 0), new(-9, 0)]);
        game.StartMiniGame();
        // 300 steps are 5 s, the whole basic patience, yet no time passes because the tool hasn't
        // touched a target.
        _run.Step(300);
        Assert.Equal(0, game.time);
        game.tool.Transform.Position = new(3, 0, 0);
        // The patience is 5 s times the power of 1.2, so 6 s. The loss must not come within 5.9 s
        // but must come within the next 0.2 s. Time keeps running after the near target is done
        // and nothing else is in reach.
        Assert.False(_run.StepUntil(() => game.isLose, 5.9f));
        Assert.True(_run.StepUntil(() => game.isLose, 0.2f));
        // One of the two targets was finished before the loss.
        Assert.Equal(0.5f, MiniGameBase.MiniGameProgress);
    }

    private static void AddMonitor(SceneBuilder s, ElectrodeGame game, params float[] places)
    {
        game.defLines = Array.ConvertAll(places, x => s.Object("Piece", at: new(x, 0, 0)).Add<SpriteRenderer>());
        // The two sprites are separate objects, so a test can tell by reference which signal a
        // piece shows.
        game.defLifeSignal = new Sprite(new Texture(2, 2));
        game.defNoLifeSignal = new Sprite(new Texture(2, 2));
        game.defibrilattoStartPos = s.Object("Start", at: new(0, -8, 0)).Transform;
    }

    [Fact]
    public void Electrodes_are_dragged_one_by_one_and_fire_on_their_spots()
    {
        var game = Load<DoctorMGDefibrilator>([new(3, 1), new(-3, 1)], static (s, game) =>
        {
            // Neighbouring pieces are 2.2 apart, and the first one listed is just leaving at the
            // right. It has to reappear at -4.7 - 2.2 = -6.9, in line with the others.
            AddMonitor(s, game, 4.1f, -4.7f, -2.5f, -0.3f, 1.9f);
            game.defibrilator = s.Object("Device").Transform;
        });
        var first = game.allMiniGameTargets[0];
        var second = game.allMiniGameTargets[1];
        // A piece of the curve that has scrolled out is placed behind the last one and scrolls on with the others.
        Assert.Equal(
            [-6.9f, -4.7f, -2.5f, -0.3f, 1.9f],
            game.defLines.Select(line => MathF.Round(line.Transform.LocalPosition.X - 5 * Frame, 3))
        );
        Assert.False(first.Object.Active);
        game.StartMiniGame();
        _run.Step();
        // Only the electrode whose turn it is becomes active. The second one has to wait until the
        // first is done.
        Assert.Equal((true, false), (first.Object.Active, second.Object.Active));
        AssertNear(new(0, -8, 0), first.movableElement.Position);

        first.movableElement.Position = new(0, 2, 0);
        // An electrode that isn't held moves back towards its start at y = -8. One step takes it
        // from 2 to 1.5.
        _run.Step();
        Assert.Equal(1.5f, first.movableElement.Position.Y, 2);
        // This puts the tool at (3, 1), above the finger and farther from the middle.
        _run.Pointer.Down(540 + 96 * 2, 960);
        _run.Step(20);
        // 20 steps are 0.33 s, or at most 0.67 of the treatment. The lower bound allows for the
        // delay with which the tool and electrode arrive.
        Assert.InRange(first.progress, 0.3f, 0.9f);
        AssertNear(new(3, 1, -2), first.movableElement.Position);
        Assert.True(_run.StepUntil(() => first.done, 1));
        // A finished electrode rests one unit in front of its spot, on the camera's side, and no
        // longer follows the tool.
        AssertNear(first.target.Position - Vector3.UnitZ, first.movableElement.Position);
        Assert.Contains(game.defLines, line => line.Sprite == game.defLifeSignal);
        _run.Step();
        Assert.True(second.Object.Active);
        _run.Pointer.Move(540 - 96 * 2, 960);
        Assert.True(_run.StepUntil(() => game.isWin, 2));
        // The comparison is exact, so the device's movement has to end precisely on this position
        // and not just approach it.
        Assert.True(_run.StepUntil(() => game.defibrilator.LocalPosition == new Vector3(0, -11.3f, 22.91998f), 2));
        Assert.True(_run.StepUntil(() => game.aliveAudioCounter > 7, 20));
    }

    [Fact]
    public void Defibrillator_treatment_starts_at_once()
    {
        var game = Load<DoctorMiniGame>([new(0, 2)], static (s, game) =>
        {
            AddMonitor(s, game, -4);
            game.isDefibrillator = true;
        });
        // StartMiniGame is never called here. With isDefibrillator set, the step inside Load is
        // enough to start the game and make it the current instance.
        Assert.Equal((true, true), (game.isDuring, MiniGameBase.Instance == game));
        // The finger is at (0, 1), and the offset of 1 lifts the tool onto the target at (0, 2).
        _run.Pointer.Down(540, 960 + 96);
        Assert.True(_run.StepUntil(() => game.isWin, 2));
    }

    [Fact]
    public void Removed_objects_are_carried_to_the_tray_while_the_game_waits()
    {
        var game = Load<DoctorMGSurgery>([new(2, 0), new(5, 5)], static (s, game) =>
        {
            game.minPosStuff = s.Object("Low", at: new(-3, -9, 0)).Transform;
            game.maxPosStuff = s.Object("High", at: new(3, -7, 0)).Transform;
            game.moveOnWinTran = s.Object("Lid").Transform;
            game.moveOnWinOffset = new(4, 0, 0);
        });
        var first = game.allMiniGameTargets[0];
        var second = game.allMiniGameTargets[1];
        Assert.False(first.target.Object.Active);
        game.StartMiniGame();
        // The tool rests at the origin, exactly 2 m from the target, and that is still too far.
        // Until a target is touched, time isn't allowed to flow.
        _run.Step(30);
        Assert.True(first.target.Object.Active);
        Assert.Equal((0f, false), (first.progress, game.allowTimeFlow));
        // A distance of 1.99 m is enough, so this game reaches twice as far as the radius curve
        // says.
        game.tool.Transform.Position = new(0.01f, 0, 0);
        Assert.True(_run.StepUntil(() => first.done, 1));
        var time = game.time;
        // For more than half a second the removed object is on its way. Meanwhile the game is
        // blocked and its time stands still, so the player loses no patience.
        _run.Step(33);
        Assert.Equal((true, time), (game.blockUpdate, game.time));
        // The tool is attached below the object during the trip and must be back under the game
        // afterwards, or it would stay at the tray.
        Assert.True(game.tool.Transform.IsBelow(first.movableElement));
        Assert.True(_run.StepUntil(() => !game.blockUpdate, 0.2f));
        Assert.Equal(game.Transform, game.tool.Transform.Parent);
        // The object may land anywhere in the rectangle spanned by the low and high corner.
        Assert.InRange(first.movableElement.Position.X, -3, 3);
        Assert.InRange(first.movableElement.Position.Y, -9, -7);
        _run.Step(2);
        Assert.Equal((false, true), (first.target.Object.Active, second.target.Object.Active));
        game.tool.Transform.Position = new(5, 5, 0);
        Assert.True(_run.StepUntil(() => game.isWin, 2));
        // 125 steps are a little over 2 s, enough for the lid to travel its whole offset of 4.
        _run.Step(125);
        AssertNear(new(4, 0, 0), game.moveOnWinTran!.Position);
    }

    /// <summary>
    /// Work of 0.5 s counts as long: the clip then follows the progress, and it takes precedence
    /// over the animator. With 0.4 s the clip plays by itself and the animator follows, provided
    /// that it is switched on.
    /// </summary>
    [Theory]
    [InlineData(0.5f, true, true, true, false)]
    [InlineData(0.4f, true, true, false, true)]
    [InlineData(0.4f, true, false, false, false)]
    public void Long_treatments_animate_with_their_progress(float work, bool clips, bool animator, bool clipFollows, bool animatorFollows)
    {
        DoctorMiniGameTarget? target = null;
        _run.Load(s =>
        {
            target = s.Object("Target").Add<DoctorMiniGameTarget>();
            var player = target.Object.Add<ClipPlayer>();
            player.PlayAutomatically = false;
            player.AddClip(new AnimationClip("Anim").Move("", (0, default), (2, new(2, 0, 0))));
            target.anims = [player];
            target.anim = target.Object.Add<Animatrix>();
            target.animByProgress = clips;
            target.Use2DProgressAnim = animator;
            target.animSpeed = 3;
        });
        target!.BeginAnimations(work);
        target.progress = 0.5f;
        _run.Step(2);
        var clip = target.anims[0]["Anim"]!;
        Assert.Equal((clipFollows ? 0.5f : 0, animatorFollows ? 0.5f : 0), (clip.NormalisedTime, target.anim!.Progress));
        // Half the time scale has to be made up for: a clip that plays by itself gets the speed 3
        // / 0.5 = 6. A clip that follows the progress gets 1.
        Time.Scale = 0.5f;
        target.progress = 1;
        target.PlayFinishAnimations();
        Assert.Equal(clipFollows ? 1 : 6, clip.Speed);
        _run.Step(2);
        Assert.Equal(animatorFollows ? 1 : 0, target.anim.Progress);
    }

    [Fact]
    public void Tool_animation_may_overshoot_its_pose_but_not_its_alpha()
    {
        _run.Load(static s =>
        {
            foreach (var animator in new KeyframeAnimator[] { s.Object("A").Add<Animatrix>(), s.Object("B").Add<DoctorToolAnimation>() })
            {
                var moved = s.Object("Moved", animator.Object);
                moved.Add<SpriteRenderer>();
                animator.animatedObjects.Add(
                    new()
                    {
                        transform = moved.Transform,
                        useLocalPosition = true,
                        useAlpha = true,
                        endLocPosition = new(2, 0, 0),
                        startAlpha = 1,
                    }
                );
                // Progress 1.5 goes beyond the end. An Animatrix stops at the end position 2,
                // while a DoctorToolAnimation carries on to 2 * 1.5 = 3. Alpha would reach 1 - 1.5
                // = -0.5 but is held at 0 in both.
                animator.Animation(1.5f);
                Assert.Equal((animator is Animatrix ? 2 : 3, 0), (moved.Transform.LocalPosition.X, animator.animatedObjects[0].Alpha));
                // Saving has to come first, because it records the current pose as the start.
                // Loading the end and then the start must bring back exactly that pose, even an
                // overshot one.
                animator.SaveStartParameters();
                animator.LoadEndParameters();
                animator.LoadStartParameters();
                Assert.Equal(animator is Animatrix ? 2 : 3, moved.Transform.LocalPosition.X);
            }
        });
    }

    [Fact]
    public void Selected_tool_is_shown_and_replaces_the_others()
    {
        SelectedToolHandler? tools = null;
        SceneObject[] looks = [];
        _run.Load(s =>
        {
            looks = [s.Object("0"), s.Object("1"), s.Object("2"), s.Object("Replaced")];
            tools = s.Object("Tools").Add<SelectedToolHandler>();
            tools.tools0Container = [looks[0]];
            tools.tools1Container = [looks[1]];
            tools.tools2Container = [looks[2]];
            tools.objects1Disable = [looks[3]];
            var player = looks[1].Add<ClipPlayer>();
            player.PlayAutomatically = false;
            player.AddClip(new AnimationClip("Swing") { Length = 1 });
            tools.tool1Animations = [new() { animName = "Swing", animationComponent = player }];
            // The two entries for tool 1 take effect one after the other, and the entry for tool 0
            // between them must be skipped.
            tools.configs =
            [
                new() { index = 1, duration = 0.1f, startZoomOut = 2, endZoomOut = 3 },
                new() { index = 0, startZoomOut = 9 },
                new() { index = 1, duration = 0.1f, startZoomOut = 4, endZoomOut = 1 },
            ];
        });
        tools!.PreGameplayBoard_OnToolChoosedEvent(1);
        Assert.Equal([false, true, false, false], looks.Select(look => look.Active));
        Assert.Equal(2, CameraMove.ZoomOut);
        Assert.False(looks[1].Get<ClipPlayer>()!.IsPlaying);
        // The tool is shown at once, but its clip begins only in a later step.
        _run.Step(2);
        Assert.True(looks[1].Get<ClipPlayer>()!.IsPlaying);
        // After 8 steps, about 0.13 s, the first entry's 0.1 s are over and the second one has set
        // its start value. After 15 steps that one has ended too.
        _run.Step(6);
        Assert.Equal(4, CameraMove.ZoomOut);
        _run.Step(7);
        Assert.Equal(1, CameraMove.ZoomOut);
    }

    private static void AddManager(SceneBuilder s)
    {
        var canvas = Ui.Canvas("Canvas");
        var manager = canvas.Add<MiniGameManager>();
        manager.canvas = canvas.Get<Canvas>()!;
        manager.miniGamePanel = Ui.Element<GuiRectAnim>(canvas, "Panel", Place.Sized(100, 50));
        manager.patienceBar = Ui.Box(canvas, "Bar", Place.Sized(100, 50), Color.White);
        manager.patienceBarAnimation = manager.patienceBar.Object.Add<AnimatedObject>();
        manager.surgeryProgressLabel = Ui.Element<Palvane.Localization.Label>(canvas, "Done", Place.Sized(100, 50));
        manager.defaultPatienceSprite = new Sprite(new Texture(2, 2));
        manager.orangePatienceSprite = new Sprite(new Texture(2, 2));
        manager.redPatienceSprite = new Sprite(new Texture(2, 2));
        var text = Ui.Element<UiText>(canvas, "Coins", Place.Sized(100, 50));
        var label = text.Object.Add<HitPointAnim>();
        label.txt = text;
        label.speed = 20;
        // The only label starts hidden. Later payments have to share it while it is in use.
        text.Object.SetActive(false);
        manager.hitPoints = [label];
    }

    [Fact]
    public void Patience_bar_changes_colour_and_coin_labels_in_use_add_up()
    {
        var game = Load<MiniGameBase>([new(9, 0), new(9, 1), new(9, 2)], static (s, _) => AddManager(s));
        var manager = MiniGameManager.Instance!;
        foreach (
            var (left, mood) in new[]
            {
                (0.34f, manager.redPatienceSprite),
                (0.35f, manager.orangePatienceSprite),
                (0.6f, manager.defaultPatienceSprite),
                (0.1f, manager.redPatienceSprite),
                (1.2f, manager.redPatienceSprite),
            }
        )
        {
            manager.SetPatienceBar(left);
            Assert.Same(mood, manager.patienceBar.Sprite);
        }
        manager.StartMiniGame();
        var coins = (int)game.deltaReward;
        for (var i = 0; i < 3; i++)
            game.ElementDone(default);
        var text = manager.hitPoints[0].txt!;
        // Right after three payments the label still shows the amount of one.
        Assert.Equal(coins.ToString(), text.Text);
        _run.Step(10);
        game.ElementDone(default);
        // The sum is cut to a whole number after adding, not before: a reward of 33.5 would give
        // 100, where three cut amounts would give 99.
        Assert.Equal(((int)(3 * game.deltaReward)).ToString(), text.Text);
    }

    [Fact]
    public void Video_unlocks_a_level_s_clinic_for_good()
    {
        // FlowRun starts a run of its own, so the one from the field has to end first. Dispose of
        // the class ends it again later, so a second call has to be harmless.
        _run.Dispose();
        using var run = new FlowRun(
            MultiProjectTypeEnum.Brisolt,
            AddManager,
            static levels => levels.liveOpsSceneParameters = new() { sceneName = "LevelB" }
        ).Start();
        var manager = MiniGameManager.Instance!;
        Assert.False(manager.IsMiniGameUnlocked);
        VideoRewards.Grant(BonusType.live_ops_unlocked, fromTicket: false);
        Assert.Equal((true, true, Board.liveOps_playMenu), (manager.IsMiniGameUnlocked, GameManager.liveOps, FlowRun.Boards.CurrentBoard));
        Assert.True(FlowRun.Levels.itsLiveOpsScene);
        FlowRun.Game.EnableGameplayState();
        manager.MiniGameFinished(true);
        Assert.Equal((true, Board.liveOps_resultPage), (GameManager.win, FlowRun.Boards.CurrentBoard));
        // The flag is static, so the test puts it back itself.
        GameManager.liveOps = false;
    }
}
