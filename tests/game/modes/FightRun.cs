/*
 * Builds and starts the scene that the fight tests share. The constructor creates both fighters,
 * sets the upgrade levels and restarts the level, then steps until the flow is ready. Begin
 * switches to gameplay and has to be called before fighters can fight. Disposing the run also ends
 * the flow beneath it.
 */
using Game.Tests.Flow;

namespace Game.Tests.Modes;

/// <summary>Two fighters on a bare floor. Each punch lasts a second and hits after half a second.</summary>
internal sealed class FightRun : IDisposable
{
    private readonly FlowRun _flow;

    public FightRun(int engine = 0, int tires = 0, Action<SceneBuilder, FighterController>? more = null)
    {
        _flow = new FlowRun(main: s =>
        {
            s.Object("Roster").Add<NewCarCounterManager>();
            s.Object("Upgrades").Add<CarParameterManager>();
            s.Object("Rules").Add<GlobalPlayerFighterParameters>();
            var canvas = Ui.Canvas("Canvas");
            Ui.Element<Image>(canvas, "PlayerBar", Place.Sized(100, 10));
            Ui.Element<Image>(canvas, "OpponentBar", Place.Sized(100, 10));
            var player = Add(s, "Player", -0.9f);
            player.fighterParameters = player.Object.Add<FighterParameters>();
            Add(s, "Opponent", 0.9f);
            // Extra setup runs when both fighters exist but before the flow starts.
            more?.Invoke(s, player);
        }).Start();
        var upgrades = CarParameterManager.Instance!;
        upgrades.engineUpgradeIndexPerLevel = engine;
        upgrades.tiresUpgradeIndexPerLevel = tires;
        // The upgrade levels are set first, so the restarted level begins with them.
        FlowRun.Game.RestartLevel();
        Run.Step(5);
        _flow.WaitUntilInited();
        Run.Step(5);
    }

    public GameRun Run => _flow.Run;

    /// <summary>
    /// Looked up on each access, so a test doesn't hold on to a fighter from before a restart.
    /// </summary>
    public static FighterController Player => FighterController.FindPlayer()!;

    public static FighterController Opponent => Player.targetOpponent!;

    public static float Health(FighterController fighter) => fighter.Get<FighterLifeController>()!.currentHealth;

    /// <summary>Starts the fight directly, because the usual start would wait for a vehicle, which this scene doesn't have.</summary>
    public FightRun Begin()
    {
        FlowRun.Game.EnableGameplayState();
        Run.Step(3);
        return this;
    }

    public void Dispose() => _flow.Dispose();

    private static FighterController Add(SceneBuilder s, string name, float z)
    {
        var root = s.Object(name, at: new Vector3(0, 0, z));
        // Both fighters look at the middle and therefore face each other, 1.8 m apart.
        root.Transform.LookAt(Vector3.Zero);
        var body = s.Object("Body", root);
        s.Object("Hips", body);
        var ragdoll = s.Object("Ragdoll", root);
        var hips = s.Object("Hips", ragdoll);
        hips.Add<SphereCollider>();
        var fighter = root.Add<FighterController>();
        fighter.anim = body.Add<ClipPlayer>();
        fighter.ragdollObject = ragdoll;
        fighter.ragdollMainRigid = hips.Add<Body>();
        fighter.hitAnimInfo = [Entry("left", true), Entry("right", true)];
        fighter.damageAnimInfo = [Entry("damage")];
        fighter.dodgeAnimInfo = [Entry("dodge")];
        fighter.idleAnimInfo = Entry("idle");
        fighter.winAnimInfo = Entry("win");
        fighter.specialHitAnimInfo = Entry("special");
        fighter.blockEnableAnimInfo = Entry("block");
        fighter.blockDisableAnimInfo = Entry("release");
        fighter.fighterHealthController = root.Add<FighterLifeController>();
        // The name has to match an image made in the constructor, such as "PlayerBar" for
        // "Player".
        fighter.fighterHealthController.healthBarName = name + "Bar";
        return fighter;
    }

    /// <summary>
    /// At 60 steps per second a clip lasts 60 steps and a punch lands after 30. Tests choose their
    /// step counts around these two numbers.
    /// </summary>
    private static FighterController.AnimationInfo Entry(string name, bool isAHit = false) => new()
    {
        animClip = new AnimationClip(name) { Length = 1 },
        actionDelay = isAHit ? 0.5f : 0,
        isAHit = isAHit,
    };
}
