/*
 * Tests the one-on-one fight: upgrades, hits, blocks, dodges, the end of a fight, its camera and
 * its buttons. Each test creates a FightRun, begins the fight and triggers moves on the Player and
 * Opponent, which FightRun looks up. Steps between the moves decide the outcome, because a punch
 * lands after 30 steps and its clip ends after 60.
 */
using static Game.Tests.Modes.FightRun;

namespace Game.Tests.Modes;

public class FightTests
{
    /// <summary>
    /// Gains have limits. Engine level 3 raises the power from 0.05 to 0.125, or 0.025 per level.
    /// Nine levels at that rate would give 0.275, but 0.2 is expected.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, 0.05, 0.4, 0.5)]
    [InlineData(3, 0, 2, 0.125, 0.3, 0.4)]
    [InlineData(9, 6, 4, 0.2, 0.2, 0.1)]
    public void Upgrades_strengthen_the_player_until_the_fight_begins(
        int engine,
        int tires,
        float health,
        float power,
        float interval,
        float dodge
    )
    {
        using var run = new FightRun(engine, tires);
        run.Begin();
        // A change after the beginning must have no effect, so the values below still belong to
        // the levels given at the start.
        CarParameterManager.Instance!.engineUpgradeIndexPerLevel = 1;
        run.Run.Step(3);
        var parameters = Player.fighterParameters!;
        foreach (
            var (wanted, actual) in new[]
            {
                (health, Health(Player)),
                (power, parameters.HitPower),
                (interval, parameters.hitInterval),
                (dodge, Opponent.autoDodgeChance),
            }
        )
            Assert.Equal(wanted, actual, 0.0001f);
    }

    [Fact]
    public void Blocked_hits_cost_less_health_and_interrupted_ones_none()
    {
        using var run = new FightRun().Begin();
        Opponent.DoAHit(0);
        run.Run.Step(40);
        // The player begins with 2 and an open hit costs 0.5. The blocked one below costs 0.2,
        // which leaves 1.3.
        Assert.Equal((1.5f, FighterController.State.takingDamage), (Health(Player), Player.state));

        // 70 steps let the clips of one second run out before the next move.
        run.Run.Step(70);
        Player.Button_DoABlockStart();
        Opponent.DoAHit(1);
        run.Run.Step(40);
        Assert.Equal((1.3f, FighterController.State.block), (Health(Player), Player.state));
        Player.Button_DoABlockEnd();
        Assert.Equal(FighterController.State.idle, Player.state);

        run.Run.Step(70);
        Opponent.DoAHit(0);
        // The punch would land after 30 steps. Dodging at step 20 cancels it, and the 40 steps
        // that follow go well past that moment.
        run.Run.Step(20);
        Opponent.DoADodge(0);
        run.Run.Step(40);
        Assert.Equal(1.3f, Health(Player));
    }

    [Fact]
    public void Opponent_hits_back_after_five_hits_and_is_unharmed_meanwhile()
    {
        using var run = new FightRun().Begin();
        // Without this the opponent could dodge at random and the number of hits that land would
        // vary.
        Opponent.autoDodgeChance = 0;
        for (var blow = 0; blow < 6; blow++)
        {
            Player.DoAHit(0);
            run.Run.Step(70);
        }
        var health = Health(Opponent);
        // The opponent starts with 1, and six hits of 0.05 leave about 0.7. The bounds allow each
        // hit to vary by a tenth.
        Assert.InRange(health, 1 - 6 * 0.055f, 1 - 6 * 0.045f);
        Opponent.DoAHit(0);
        run.Run.Step(2);
        // The opponent is in the middle of its own punch, so this hit must not cost it health.
        Opponent.TryToTakeHit(0);
        run.Run.Step(5);
        Assert.Equal(health, Health(Opponent));
    }

    [Fact]
    public void Fighter_without_health_falls_and_the_other_one_celebrates()
    {
        using var run = new FightRun().Begin();
        Player.DoASpecialHit();
        // The damage is far more than the opponent's health, so the fight ends while the player's
        // special hit is still playing.
        Opponent.Get<FighterLifeController>()!.DecLife(5, 0);
        Assert.True(GameManager.win);
        Assert.False(GameManager.inGameplay);
        Assert.True(Opponent.ragdollObject.Active && !Opponent.anim.Object.Active && !Opponent.ragdollMainRigid.Kinematic);
        Assert.True(Player.anim.IsClipPlaying("special"));
        // The special clip has to play to its end before the winner celebrates.
        run.Run.Step(70);
        Assert.True(Player.anim.IsClipPlaying("win") && !Player.Enabled);
        // After the fight further damage is ignored, so the winner keeps its full 2.
        Player.Get<FighterLifeController>()!.DecLife(5, 0);
        Assert.Equal(2, Health(Player));
    }

    [Fact]
    public void Camera_circles_the_fighters_even_after_a_short_fight()
    {
        using var run = new FightRun(more: static (s, _) =>
        {
            s.Object("Camera", s.Object("Follower").Add<CameraMove>().Object).Add<Camera>();
            var rig = s.Object("Rig");
            rig.Add<Rotate>().rotateSpeed = new Vector3(0, 30, 0);
            // The rig starts with its rotation switched off, so any turning seen later was
            // switched on during the fight's course.
            rig.Get<Rotate>()!.Enabled = false;
            var view = s.Object("FightEye", rig, new Vector3(0, 2, -6)).Add<CameraMoveFightMode>();
            view.freezeAnimation = false;
            view.startSceneTranslationSpeed = 3;
            view.startGameplayTranslationSpeed = 3;
        });
        // Six seconds pass before the fight, which itself lasts just one second.
        run.Run.Step(360);
        run.Begin().Run.Step(60);
        Opponent.Get<FighterLifeController>()!.DecLife(5, 0);
        run.Run.Step(60);
        var camera = CameraMoveFightMode.Instance!.Transform;
        var place = camera.Position;
        var inRig = camera.LocalPosition;
        run.Run.Step(60);
        // The camera rests within the rig while the rig carries it around. At 30 degrees per
        // second and 6 m from the axis, it moves 2 * 6 * sin(15°), about 3.1 m, in the measured
        // second.
        Assert.Equal(0, Vector3.Distance(inRig, camera.LocalPosition), 0.01f);
        Assert.InRange(Vector3.Distance(place, camera.Position), 1, 10);
    }

    [Fact]
    public void Presses_during_the_cooldown_add_one_hit_and_releasing_ends_a_block()
    {
        FighterButton? punch = null, block = null;
        using var run = new FightRun(more: (s, _) =>
        {
            var canvas = Ui.Canvas("Buttons");
            punch = Add(FighterButton.Action.hit);
            block = Add(FighterButton.Action.block);
            // The buttons stay inactive until the fight has begun and are switched on just below.
            // The punch button then takes 0.4 s as its cooldown, the hit interval without
            // upgrades.
            canvas.SetActive(false);

            FighterButton Add(FighterButton.Action action)
            {
                var fill = Ui.Element<Image>(canvas, action.ToString(), Place.Sized(100, 100));
                var button = fill.Object.Add<FighterButton>();
                button.action = action;
                button.fillImage = fill;
                return button;
            }
        }).Begin();
        punch!.Transform.Parent!.Object.SetActive(true);
        Assert.Equal(0.4f, punch.coolDownTimer);
        // Four presses fall into four steps. The first one punches with the left, and the others
        // come during the cooldown and together leave one punch waiting.
        for (var i = 0; i < 4; i++)
        {
            punch.OnPointerDown(default);
            punch.OnPointerUp(default);
            run.Run.Step();
        }
        Assert.True(Player.anim.IsClipPlaying("left"));
        Assert.False(Player.anim.IsClipPlaying("right"));
        // 30 steps have passed since the first press, or 0.5 s, so the cooldown of 0.4 s is over
        // and the waiting punch has started.
        run.Run.Step(26);
        Assert.True(Player.anim.IsClipPlaying("right"));
        run.Run.Step(10);
        Assert.Equal("right", Player.lastHitAnimInfo!.animClip!.Name);

        // The block button has a cooldown too. A block that was pressed and released during the cooldown must not start later.
        block!.OnPointerDown(default);
        run.Run.Step(2);
        Assert.True(Player.IsBlocking());
        block.OnPointerUp(default);
        Assert.False(Player.IsBlocking());
        block.OnPointerDown(default);
        block.OnPointerUp(default);
        run.Run.Step(40);
        Assert.False(Player.IsBlocking());
        block.OnPointerDown(default);
        run.Run.Step(2);
        Assert.True(Player.IsBlocking());
    }
}
