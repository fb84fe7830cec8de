using static Game.MultiProjectTypeEnum;

namespace Game.Tests.Level;

public class SceneryTests
{
    // Without upgrades the vehicle bounces off the wall. With any upgrade it breaks through.
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Only_an_upgraded_vehicle_breaks_the_wall(int upgrades, bool through)
    {
        OctagonBlendshapeHole wall = null!;
        using var run = new LevelRun(s =>
        {
            wall = LevelRun.AddVolume(s, new(0, 300, 20), new(20, 20, 1)).Add<OctagonBlendshapeHole>();
            wall.Object.Add<BoxCollider>().Size = new(20, 20, 0.5f);
        });
        CarParameterManager.Instance!.tiresUpgradeIndexPerLevel = upgrades;
        run.Fly(new Vector3(0, 0, 30)).Step(1.5);
        Assert.Equal(through, run.Body.Position.Z > 30);
    }

    [Fact]
    public void Thrown_body_breaks_the_wall_into_pieces_once()
    {
        WallController wall = null!;
        var pieces = new List<Body>();
        using var run = new LevelRun(s =>
        {
            wall = LevelRun.AddVolume(s, new(0, 300, 20), new(10, 10, 1)).Add<WallController>();
            wall.noShutterParent = s.Object("Whole", wall.Object);
            wall.shutterParent = s.Object("Pieces", wall.Object);
            for (var i = 0; i < 3; i++)
            {
                pieces.Add(s.Object("Piece", wall.shutterParent, new(i * 2, 0, 0)).Add<Body>());
                pieces[i].Kinematic = true;
            }
            foreach (var z in (float[])[0, -15])
            {
                var thrown = s.Object("Thrown", at: new(0, 300, z)).Add<Body>();
                thrown.Object.Add<BoxCollider>();
                thrown.Object.Add<AffectOnKinematicRigids>();
                thrown.UseGravity = false;
                thrown.Velocity = new Vector3(0, 0, 30);
            }
        });
        var times = 0;
        wall.TriggerEnteredEvent.Add(() => times++);
        Assert.Equal((true, false), (wall.noShutterParent!.ActiveSelf, wall.shutterParent!.ActiveSelf));
        run.Step(2);
        Assert.Equal((1, false, true), (times, wall.noShutterParent.ActiveSelf, wall.shutterParent.ActiveSelf));
        Assert.All(pieces, static piece => Assert.False(piece.Kinematic));
    }

    // Two volumes on the course want to show the interior of a building, but there is only one interior.
    [Fact]
    public void Only_one_of_two_floors_gets_the_shared_interior()
    {
        SceneObject inside = null!;
        using var run = new LevelRun(s =>
        {
            foreach (var z in (float[])[20, 60])
                LevelRun.AddVolume(s, new(0, 300, z), new(20, 20, 1)).Add<BuildingFloorsController>();
            inside = s.Object("Inside");
            inside.SetActive(false);
            s.Object("Insides").Add<BuildingsInsideBuffer>().insidesBuffer = [new() { insideTemplateTrans = [inside.Transform] }];
        });
        run.Fly(new Vector3(0, 0, 40)).Step(1);
        Assert.True(inside.Active);
        run.Step(1);
        Assert.Equal(20, inside.Transform.Position.Z, 0.01f);
    }

    // The trailer is torn off only once, and the objects on it wake up.
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Vehicle_tears_off_a_trailer(bool detaches, int times)
    {
        TrailerPhysics trailer = null!;
        using var run = new LevelRun(s =>
        {
            var tractor = s.Object("Tractor", at: new(0, 300, 26)).Add<Body>();
            tractor.Kinematic = true;
            var body = s.Object("Trailer", tractor.Object, new(0, 0, -6)).Add<Body>();
            body.Kinematic = true;
            body.UseGravity = false;
            body.Object.Add<BoxCollider>().Size = new(3, 3, 4);
            trailer = body.Object.Add<TrailerPhysics>();
            trailer.detachTrailerOnHit = detaches;
            var joint = body.Object.Add<CharacterJoint>();
            joint.ConnectedBody = tractor;
            joint.Anchor = new Vector3(0, 0, 3);
            trailer.joint = joint;
        });
        var torn = 0;
        trailer.OnTrailerDetached.Add(() => torn++);
        run.Step(1.1);
        Assert.Equal((null, false), (trailer.Transform.Parent, trailer.Get<Body>()!.Kinematic));
        run.Fly(new Vector3(0, 0, 30)).Step(1.5);
        Assert.Equal((times, !detaches), (torn, trailer.Get<CharacterJoint>() is not null));
    }

    [Theory]
    [InlineData(Morvalt, 0.95, 1.05)]
    [InlineData(Quenvoss, 1.45, 2.55)]
    public void Player_s_trailer_is_released_after_the_jump(MultiProjectTypeEnum edition, double earliest, double latest)
    {
        JumpTrigger end = null!;
        using var run = new LevelRun(
            s => end = s.Object("End").Add<JumpTrigger>(),
            static v => new SceneObject("Towed", v.Object).Add<DetachTrailer>(),
            edition);
        var trailer = run.Vehicle.Below<DetachTrailer>()!;
        run.Step(0.1);
        end.TriggerNow();
        var begun = Time.Now;
        Assert.True(run.Flow.Run.StepUntil(() => trailer.Transform.Parent is null, 4));
        Assert.InRange(Time.Now - begun, earliest, latest);
    }

    // The faster the vehicle, the faster the animation, up to a limit.
    [Theory]
    [InlineData(30, 1.5f)]
    [InlineData(80, 3)]
    [InlineData(-10, -0.5f)]
    public void Riding_animation_plays_at_the_vehicle_s_speed(float speed, float clipSpeed)
    {
        SingleAnimSpeedController rider = null!;
        using var run = new LevelRun(s =>
        {
            rider = s.Object("Rider").Add<SingleAnimSpeedController>();
            rider.anim = rider.Object.Add<ClipPlayer>();
            rider.anim.AddClip(new AnimationClip("RideLoop"));
        });
        GameManager.Instance!.StartGameplay();
        Assert.True(rider.Enabled);
        run.Fly(new Vector3(0, 0, speed)).Step(0.02);
        Assert.Equal(clipSpeed, rider.anim!["RideLoop"]!.Speed, 0.1f);
    }

    [Fact]
    public void Animated_prop_falls_when_touched_and_stays_down()
    {
        AnimationPlayer prop = null!;
        Body thrown = null!;
        using var run = new LevelRun(s =>
        {
            var made = s.Object("Prop", at: new(0, 300, 0));
            made.Add<BoxCollider>();
            made.Add<Body>();
            var clips = made.Add<ClipPlayer>();
            clips.PlayAutomatically = false;
            clips.AddClip(new AnimationClip("Wave").Turn("", (0, Vector3.Zero), (0.5f, new(0, 90, 0))));
            prop = made.Add<AnimationPlayer>();
            prop.animationsNames = ["Wave"];
            prop.defaultAnimName = "Wave";
            prop.doLoop = true;
            thrown = s.Object("Thrown", at: new(0, 350, 0)).Add<Body>();
            thrown.Object.Add<BoxCollider>();
            thrown.Object.Add<AffectOnKinematicRigids>();
            thrown.Kinematic = true;
        });
        run.Step(2.5);
        Assert.Equal((true, true), (prop.Get<ClipPlayer>()!.IsPlaying, prop.Get<Body>()!.Kinematic));
        thrown.Kinematic = false;
        thrown.Position = new Vector3(0, 301.5f, 0);
        run.Step(1);
        Assert.Equal((false, false), (prop.Get<ClipPlayer>()!.IsPlaying, prop.Get<Body>()!.Kinematic));
        Assert.InRange(prop.Transform.Position.Y, 0, 299);
    }
}
