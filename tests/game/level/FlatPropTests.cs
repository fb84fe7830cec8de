/*
 * Checks objects of the side view, which use 2D physics: sleeping props, falling meteors, an
 * explosion and a hint that pauses the game. Each test loads its own scene into the run held by
 * the class, steps it and reads the bodies. AddBody makes the boxes for these scenes.
 */
namespace Game.Tests.Level;

public sealed class FlatPropTests : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance of the class for each test, so no test sees the
    /// scene of another. Dispose ends the run after each one.
    /// </summary>
    private readonly GameRun _run = FreshRun.Start();

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Returns the body, from which callers reach the object to add components or set its layer.
    /// With a parent, the position is relative to it.
    /// </summary>
    private static Body2D AddBody(SceneBuilder s, string name, Vector2 at, SceneObject? parent = null)
    {
        var made = s.Object(name, parent, at: new Vector3(at, 0));
        made.Add<BoxCollider2D>();
        return made.Add<Body2D>();
    }

    // Only the car and its parts wake a sleeping prop. Other objects fall through it.
    [Theory]
    [InlineData("car2D", true, true)]
    [InlineData("carPart2D", true, true)]
    [InlineData("car2D", false, false)]
    [InlineData("Default", true, false)]
    public void Side_view_car_wakes_a_prop_and_the_props_linked_to_it(string layer, bool inRun, bool wakes)
    {
        KinematicRigid prop = null!, relative = null!;
        Body2D hitter = null!;
        _run.Load(s =>
        {
            prop = AddBody(s, "Prop", Vector2.Zero).Object.Add<KinematicRigid>();
            // The relative is 30 units away, out of the hitter's reach, so it can wake only
            // through its link to the prop.
            relative = AddBody(s, "Relative", new Vector2(30, 0)).Object.Add<KinematicRigid>();
            prop.relatedKinematics = [relative];
            // The link goes both ways. Waking must not pass back and forth, so the event is
            // expected exactly once.
            relative.relatedKinematics = [prop];
            hitter = AddBody(s, "Hitter", new Vector2(0, 3));
            hitter.Object.Layer = Layers.Index(layer);
        });
        // The third case makes the same contact outside a run, and there even the car wakes
        // nothing.
        GameManager.wasInGameplay = inRun;
        var woken = 0;
        prop.TriggerEnteredEvent.Add(() => woken++);
        _run.Step(90);
        Assert.Equal((wakes ? 1 : 0, !wakes, !wakes), (woken, prop.Get<Body2D>()!.Kinematic, relative.Get<Body2D>()!.Kinematic));
        // Only the pair with the foreign layer is ignored by the physics. A car before the run
        // wakes nothing either, but its collisions stay on.
        Assert.Equal(layer == "Default", PhysicsWorld2D.IsIgnored(prop.Get<Collider2D>(), hitter.Object.Get<Collider2D>()));
    }

    [Fact]
    public void Meteors_fall_the_same_way_in_each_attempt()
    {
        MeteorStorm storm = null!;
        _run.Load(s =>
        {
            storm = s.Object("Storm", at: new Vector3(0, 100, 0)).Add<MeteorStorm>();
            for (var i = 0; i < 5; i++)
                AddBody(s, "Meteor", new Vector2(i * 20, 0), storm.Object);
        });
        // The storm gets two steps to prepare its meteors before their places are noted as the
        // reference.
        _run.Step(2);
        var meteors = storm.AllBelow<Body2D>();
        var places = meteors.ConvertAll(static meteor => meteor.Transform.Position);
        var rains = new List<List<Vector2>>();
        for (var rain = 0; rain < 2; rain++)
        {
            storm.StartRain();
            rains.Add(meteors.ConvertAll(static meteor => meteor.Velocity));
            _run.Step(60);
            // The meteors start at the storm's height of 100, so being below 80 after a second
            // shows that they really fell.
            Assert.All(meteors, static meteor => Assert.True(meteor.Position.Y < 80));
            storm.Revert();
            _run.Step(5);
            // Revert must restore the exact places, or the second rain would start from somewhere
            // else.
            Assert.Equal(places, meteors.ConvertAll(static meteor => meteor.Transform.Position));
        }
        // The speeds and masses vary between meteors, but the speeds must repeat from one rain to
        // the next.
        Assert.Equal(rains[0], rains[1]);
        Assert.All(rains[0], static velocity => Assert.InRange(-velocity.X, 25, 50));
        Assert.All(meteors, static meteor => Assert.InRange(meteor.Mass, 50, 350));
    }

    [Fact]
    public void Explosion_throws_2D_bodies_out_of_their_places()
    {
        AnimatedObject blast = null!;
        Body2D thrown = null!;
        _run.Load(s =>
        {
            blast = s.Object("Blast").Add<AnimatedObject>();
            thrown = AddBody(s, "Thrown", new Vector2(3, 0), blast.Object);
            // The body starts switched off and fixed to the blast, so it can fly only if the
            // explosion releases it.
            thrown.Kinematic = true;
            thrown.Simulated = false;
            // Without gravity, the body keeps the speed that the blast gave it, so it can still be
            // measured after 150 steps.
            thrown.GravityScale = 0;
            thrown.Mass = 10;
            blast.useExplosionState = true;
            blast.explosionPositionObject = blast.Transform;
            blast.explosionForce = 20;
            blast.explosionThrowObjects2D = [thrown];
        });
        blast.Enable();
        _run.Step(150);
        // A body that stayed a child would go on following the blast object.
        Assert.Null(thrown.Transform.Parent);
        Assert.Equal(6, thrown.Velocity.X, 0.01f);
    }

    [Fact]
    public void Hint_pauses_the_game_when_the_side_view_car_arrives()
    {
        SceneObject tip = null!;
        _run.Load(s =>
        {
            var place = s.Object("Place");
            place.Add<BoxCollider2D>().IsTrigger = true;
            tip = s.Object("Tip", place);
            place.Add<MiniTouchTutorial>().tutorialContent = tip;
            // The car starts 3 units above the trigger and falls into it, so the hint must still
            // be hidden after ten steps.
            AddBody(s, "Car", new Vector2(0, 3)).Object.Layer = Layers.Index("car2D");
        });
        _run.Step(10);
        Assert.False(tip.Active);
        Assert.True(_run.StepUntil(() => tip.Active, 3));
        Assert.Equal(0, Time.Scale);
        // A touch anywhere closes the hint. Time has to run again afterwards, or the game would
        // stay frozen.
        _run.Pointer.Down(100, 100);
        _run.Step(2);
        Assert.Equal((false, 1f), (tip.Active, Time.Scale));
    }
}
