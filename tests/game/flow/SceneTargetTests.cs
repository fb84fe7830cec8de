/*
 * Checks what counts as a hit on the target and what a hit does to the pieces, the hitting body
 * and the result of the run. AddTarget builds a trigger box with three loose pieces, and AddThrown
 * builds the object that falls through it. Some tests let physics make the contact, others call
 * HitTarget directly. Active pieces are the sign of a hit, because the target hides them when the
 * scene starts.
 */
namespace Game.Tests.Flow;

public class SceneTargetTests
{
    public enum Thrown
    {
        Crate,
        Brick,
        Character,
        Passenger,
        WinningPassenger,
    }

    // An object falls onto the target. In the edition with passengers, only some of the passengers count as hits.
    [Theory]
    [InlineData(Thrown.Crate, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Thrown.Brick, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Thrown.Character, MultiProjectTypeEnum.Morvalt, true)]
    [InlineData(Thrown.Passenger, MultiProjectTypeEnum.Olvane, false)]
    [InlineData(Thrown.WinningPassenger, MultiProjectTypeEnum.Olvane, true)]
    [InlineData(Thrown.Character, MultiProjectTypeEnum.Olvane, false)]
    public void Only_the_player_s_vehicle_or_character_hits_the_target(Thrown thrown, MultiProjectTypeEnum edition, bool hits)
    {
        SceneObject tiles = null!;
        using var run = new FlowRun(edition, s =>
        {
            tiles = AddTarget(s).shatterParent!.Object;
            AddThrown(s, thrown);
        }).Start();
        // Passengers stay in their seats until something touches them, so release them here.
        Search.First<RagdollSimpleController>()?.SetRigidbodyPhysic(true);
        // The object starts 4 units above the target's centre, and 120 frames let it fall through
        // the box.
        run.Run.Step(120);
        Assert.Equal(hits, tiles.Active);
    }

    [Fact]
    public void Hit_scatters_the_pieces_but_does_not_win_without_a_vehicle()
    {
        SceneTarget target = null!;
        Body hitter = null!;
        using var run = new FlowRun(main: s =>
        {
            target = AddTarget(s);
            target.clampRigidVelocity = true;
            // The body has no collider and starts far above, so the direct call below is its sole
            // contact with the target.
            hitter = s.Object("Hitter", at: new Vector3(0, 50, 0)).Add<Body>();
        }).Start();
        hitter.Velocity = new Vector3(4, 6, 10);
        target.HitTarget(hitter);
        // Clamping halves the sideways speeds, 4 to 2 and 10 to 5, and removes the upward 6. No
        // frame is stepped before this check, so gravity can't alter the numbers.
        Assert.Equal(new Vector3(2, 0, 5), hitter.Velocity);
        var pieces = target.shatterParent!.Children;
        // The heights must be copied into an array now. A lazy query would read the positions
        // after the fall and compare them with themselves.
        var before = pieces.Select(static piece => piece.Position.Y).ToArray();
        run.Run.Step(30);
        Assert.All(pieces.Zip(before), static pair => Assert.True(pair.First.Position.Y < pair.Second - 0.5f));
        // A plain body is neither vehicle nor character, so the pieces scatter without a win.
        Assert.False(GameManager.win);
    }

    [Fact]
    public void Hits_after_the_run_have_no_effect()
    {
        SceneTarget target = null!;
        using var run = new FlowRun(main: s => target = AddTarget(s)).Start();
        GameManager.Instance!.StartGameplay();
        GameManager.Instance.EndGameplay();
        // The run has ended, so the call must return without effect, even with no body given.
        target.HitTarget(null);
        Assert.False(target.shatterParent!.Object.Active);
    }

    private static SceneTarget AddTarget(SceneBuilder s)
    {
        var target = s.Object("Target", at: new Vector3(0, 10, 0)).Add<SceneTarget>();
        var box = target.Object.Add<BoxCollider>();
        box.Size = new Vector3(4, 1, 4);
        // As a trigger the box reports contact without stopping the object.
        box.IsTrigger = true;
        target.shatterParent = s.Object("Pieces", at: new Vector3(0, 10, 0)).Transform;
        for (var i = 0; i < 3; i++)
        {
            // Gives x offsets of -3, 0 and 3. The pieces are 1 wide, so they don't touch and push
            // each other when released.
            var piece = s.Object("Piece", target.shatterParent.Object, new Vector3(i * 3 - 3, 0, 0));
            piece.Add<MeshCollider>().Mesh = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("piece");
            piece.Add<Body>();
        }
        return target;
    }

    private static void AddThrown(SceneBuilder s, Thrown thrown)
    {
        var thing = s.Object("Thrown", at: new Vector3(0, 14, 0));
        var body = thing.Add<Body>();
        thing.Add<BoxCollider>();
        // A crate has no case here: it stays a bare body with a box and shows that touching the
        // target is not enough.
        switch (thrown)
        {
            case Thrown.Brick:
                thing.Layer = FinishBrick.BrickLayerValue;
                break;
            case Thrown.Character:
                thing.Add<RagdollController>().ragdollMainRigid = body;
                break;
            case Thrown.Passenger or Thrown.WinningPassenger:
                var passenger = thing.Add<RagdollSimpleController>();
                passenger.mainRigid = body;
                passenger.canTriggerWin = thrown == Thrown.WinningPassenger;
                break;
        }
    }
}
