/*
 * Checks which trigger and contact notifications 2D colliders send, to whom, and what happens when
 * handlers change the scene while notifications are being delivered. Tests place boxes with
 * FlatWorld, attach FlatListener components, run physics steps and compare the recorded calls. A
 * listener's Does or Meets callback runs inside the notification, which is how a test destroys,
 * moves or switches objects at the most delicate moment. Heard leaves out the calls repeated in
 * each step, so those are checked with Count. Fifty physics steps are one second.
 */
namespace Platform.Tests.Physics2D;

public sealed class FlatNotificationTests : IDisposable
{
    private readonly FlatWorld _world = new();

    public void Dispose() => _world.Dispose();

    // Kinds of colliders: s static, k kinematic, d dynamic. Capital letters are triggers.
    [Theory]
    [InlineData("dS", "trigger+")]
    [InlineData("dK", "trigger+")]
    [InlineData("DD", "trigger+")]
    [InlineData("Ds", "trigger+")]
    [InlineData("Ks", "trigger+")]
    [InlineData("kS", "trigger+")]
    [InlineData("KK", "trigger+")]
    [InlineData("sS", "")]
    [InlineData("ds", "contact+")]
    [InlineData("dk", "contact+")]
    [InlineData("dd", "contact+")]
    [InlineData("ks", "")]
    [InlineData("kk", "")]
    public void Every_kind_of_pair_notifies_both_collider_and_body(string kinds, string expected)
    {
        // Without gravity the pair stays as placed, with centres 0.95 m apart, so that an overlap
        // exists from the first step. The table shows the rule: a pair with a trigger needs a body
        // on at least one side, a solid pair needs a dynamic one.
        PhysicsWorld2D.Gravity = Vector2.Zero;
        var listeners = new List<(FlatListener Own, FlatListener Top)>();
        for (var i = 0; i < 2; i++)
        {
            var top = new SceneObject("Top");
            top.Transform.Position = new Vector3(0, i * 0.95f, 0);
            FlatWorld.AddBody(top, kinds[i]);
            // The collider sits on a child and the body on its parent, so that the two listeners
            // tell apart who is notified.
            var child = new SceneObject("Child", top);
            child.Add<BoxCollider2D>().IsTrigger = char.IsUpper(kinds[i]);
            listeners.Add((child.Add<FlatListener>(), top.Add<FlatListener>()));
        }
        _world.Steps(3);
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal(expected, listeners[i].Own.Heard);
            // Kind s gets no body from AddBody, so its parent has no reason to hear of the child's
            // collider.
            Assert.Equal(char.ToLowerInvariant(kinds[i]) == 's' ? "" : expected, listeners[i].Top.Heard);
        }
    }

    /// <summary>
    /// What the volume's handler does to itself or to the box in the middle of a notification. Each
    /// value needs a case in the switch below.
    /// </summary>
    public enum Act
    {
        Destroy,
        DestroyOther,
        Deactivate,
        MakeSolid,
        MakeKinematic,
        Ignore,
        ChangeLayer,
    }

    // The trigger acts when the contact begins, while another listener on the falling box hasn't been notified yet.
    [Theory]
    [InlineData(Act.Destroy, "trigger+", "trigger+")]
    [InlineData(Act.DestroyOther, "trigger+", "trigger+")]
    [InlineData(Act.Deactivate, "trigger+", "trigger+")]
    [InlineData(Act.MakeSolid, "trigger+ contact+", "trigger+ contact+")]
    [InlineData(Act.MakeKinematic, "trigger+", "trigger+")]
    [InlineData(Act.Ignore, "trigger+", "trigger+")]
    [InlineData(Act.ChangeLayer, "trigger+", "trigger+")]
    public void Handlers_may_change_the_touching_objects(Act act, string volumeHears, string boxHears)
    {
        var volume = _world.Box("Volume", Vector2.Zero, new Vector2(4, 2), 'S').Add<FlatListener>();
        // The box starts 0.1 m above the volume. In 20 steps it falls less than 0.9 m, so it can't
        // leave the 2 m high volume again, and a trigger- could only be a result of the act.
        var box = _world.Box("Box", new Vector2(0, 1.6f), Vector2.One, 'd').Add<FlatListener>();
        // Objects start on layer 0, so this pair of layers matters only to ChangeLayer, which
        // moves the volume to the other layer.
        PhysicsWorld2D.SetLayersMeet(0, Layers.Index("Water"), false);
        volume.Does = (call, other) =>
        {
            // Acts on the beginning only. MakeSolid leads to a later contact+, which also arrives
            // here and must not start the act again.
            if (call != "trigger+")
                return;
            switch (act)
            {
                case Act.Destroy:
                    EngineObject.Destroy(volume.Object);
                    break;
                case Act.DestroyOther:
                    EngineObject.Destroy(other.Object);
                    break;
                case Act.Deactivate:
                    volume.Object.SetActive(false);
                    break;
                case Act.MakeSolid:
                    volume.Get<Collider2D>()!.IsTrigger = false;
                    break;
                case Act.MakeKinematic:
                    other.Body!.Kinematic = true;
                    break;
                case Act.Ignore:
                    PhysicsWorld2D.Ignore(volume.Get<Collider2D>(), other);
                    break;
                case Act.ChangeLayer:
                    volume.Object.Layer = Layers.Index("Water");
                    break;
            }
        };
        _world.Steps(20);
        // The recorded calls are ordinary managed data, so they can be read even when the act has
        // destroyed the listener's object.
        Assert.Equal((volumeHears, boxHears), (volume.Heard, box.Heard));
    }

    /// <summary>
    /// The ball falls 2.5 m and lands at the square root of 2 * 9.81 * 2.5, about 7 m/s. Each side
    /// is given the speed of the other relative to itself: the ground sees -7, the ball sees +7.
    /// The normal in the ball's contact points up, from the ground to the ball.
    /// </summary>
    [Fact]
    public void Contact_reports_position_speed_and_normal_to_both_sides()
    {
        var ground = _world.Ground().Add<FlatListener>();
        var ball = _world.Box("Ball", new Vector2(0, 3), Vector2.One, 'd').Add<FlatListener>();
        var below = Vector2.Zero;
        var above = Vector2.Zero;
        ContactPoint2D? point = null;
        ground.Meets = contact => below = contact.RelativeVelocity;
        ball.Meets = contact =>
        {
            above = contact.RelativeVelocity;
            point = contact.Points[0];
        };
        _world.Steps(60);
        var fall = -MathF.Sqrt(2 * 9.81f * 2.5f);
        Assert.Equal(fall, below.Y, 0.4f);
        Assert.Equal(-fall, above.Y, 0.4f);
        Assert.Equal(1, point!.Value.Normal.Y, 0.001f);
        Assert.Equal(0, point.Value.Position.Y, 0.05f);
        Assert.Equal("contact+", ground.Heard);
        // The fall takes about 36 of the 60 steps, which leaves about 24 steps of lasting contact.
        Assert.True(ground.Count("contact=") is > 10 and < 50, "The contact isn't reported until the body sleeps");
    }

    /// <summary>
    /// At 60 m/s the bullet moves 1.2 m in one step, but it overlaps a 0.2 m volume along only 0.4
    /// m of its way. Looking at the end positions of steps would therefore miss most crossings; the
    /// path between them has to count.
    /// </summary>
    [Theory]
    [InlineData(60, 0.2f)]
    [InlineData(95, 0.1f)]
    public void Thin_triggers_notice_fast_objects(float speed, float width)
    {
        PhysicsWorld2D.Gravity = Vector2.Zero;
        // Shifting the volume by 0.07 m per round, 1.33 m in total, varies where within a step the
        // bullet crosses it.
        for (var i = 0; i < 20; i++)
        {
            var volume = _world.Box("Volume", new Vector2(10 + i * 0.07f, 0), new Vector2(width, 4), 'S').Add<FlatListener>();
            var bullet = _world.Box("Bullet", Vector2.Zero, new Vector2(0.2f), 'd').Get<Body2D>()!;
            bullet.Velocity = new Vector2(speed, 0);
            _world.Steps(20);
            Assert.Equal("trigger+ trigger-", volume.Heard);
            // Both objects go before the next round, so that its bullet can't meet an old volume.
            EngineObject.Destroy(volume.Object);
            EngineObject.Destroy(bullet.Object);
        }
    }

    /// <summary>
    /// The three boxes first come to rest on the ground. Ignoring a pair and separating two layers
    /// must then drop the first two boxes through it, while the third, which neither setting
    /// concerns, stays at 0.5 m.
    /// </summary>
    [Fact]
    public void Layers_and_ignored_pairs_act_at_once_even_on_touching_objects()
    {
        var ground = _world.Ground();
        var ignored = _world.Box("Ignored", new Vector2(0, 0.5f), Vector2.One, 'd');
        var parted = _world.Box("Parted", new Vector2(5, 0.5f), Vector2.One, 'd');
        var kept = _world.Box("Kept", new Vector2(10, 0.5f), Vector2.One, 'd');
        parted.Layer = Layers.Index("carPart2D");
        _world.Steps(60);
        PhysicsWorld2D.Ignore(ground.Get<Collider2D>(), ignored.Get<Collider2D>());
        PhysicsWorld2D.SetLayersMeet(0, parted.Layer, false);
        _world.Steps(30);
        Assert.True(ignored.Transform.Position.Y < -0.5f);
        Assert.True(parted.Transform.Position.Y < -0.5f);
        Assert.Equal(0.5f, kept.Transform.Position.Y, 0.02f);
        // Passing false ends the ignoring. The box is lifted above the ground because it has
        // already sunk into it, and must now land again.
        PhysicsWorld2D.Ignore(ground.Get<Collider2D>(), ignored.Get<Collider2D>(), false);
        ignored.Get<Body2D>()!.Position = new Vector2(0, 3);
        _world.Steps(120);
        Assert.Equal(0.5f, ignored.Transform.Position.Y, 0.02f);
    }

    /// <summary>
    /// What a box does in its handler; Apply carries it out.
    /// </summary>
    public enum Change
    {
        Destroy,
        DestroyBody,
        DestroyCollider,
        SwitchOff,
        Reactivate,
        SwapTrigger,
        SwapKinematic,
        Stand,
        Reparent,
        Vanish,
        DestroyOther,
        ReplaceBody,
        Teleport,
        Reshape,
    }

    /// <summary>
    /// A new value of Change becomes a test case by itself. It also needs a case in Apply, whose
    /// switch has no default and would leave the heap unchanged.
    /// </summary>
    public static TheoryData<Change> Changes => [.. Enum.GetValues<Change>()];

    // In a heap of boxes and triggers, every object destroys or changes another one each time it is told about a contact.
    [Theory]
    [MemberData(nameof(Changes))]
    public void Every_object_may_change_any_other_in_every_handler(Change change)
    {
        foreach (var when in new[] { "trigger+", "trigger=", "trigger-", "contact+", "contact=", "contact-" })
        {
            // Each kind of notification gets a fresh scene, because the round before has left a
            // damaged heap.
            _world.Run.Load(static _ => { });
            _world.Ground();
            var shelf = new SceneObject("Shelf");
            var listeners = new List<FlatListener>();
            for (var i = 0; i < 6; i++)
            {
                // Trigger notifications need volumes, so boxes 0, 2 and 4 become triggers. For
                // contact notifications all six stay solid.
                var isVolume = when[0] == 't' && i % 2 == 0;
                // Neighbours overlap from the start: box 0 at (0, 1) and box 1 at (0.8, 1.7) share
                // 0.2 m by 0.3 m, so notifications come early.
                var box = _world.Box("Box", new Vector2(i % 3 * 0.8f, 1 + i * 0.7f), Vector2.One, isVolume ? 'D' : 'd');
                // Nothing solid stops a trigger. With 0.2 of gravity it falls about 3.9 m in 100
                // steps instead of 19.6 m, and stays among the boxes for longer.
                box.Get<Body2D>()!.GravityScale = isVolume ? 0.2f : 1;
                box.Transform.Parent = i < 3 ? shelf.Transform : null;
                var listener = box.Add<FlatListener>();
                // Declared inside the loop, so each box has its own counter. It allows two changes
                // per box: the second one undoes or repeats the first, and later calls leave the
                // heap to settle.
                var times = 0;
                listener.Does = (call, other) =>
                {
                    if (call == when && times++ < 2)
                        Apply(change, box, other, shelf);
                };
                listeners.Add(listener);
            }
            _world.Steps(100);
            foreach (var listener in listeners)
            {
                // An end may be missing when an object was destroyed or switched off, but there
                // must not be more ends than beginnings.
                Assert.True(listener.Count("trigger+") >= listener.Count("trigger-"), listener.Heard);
                Assert.True(listener.Count("contact+") >= listener.Count("contact-"), listener.Heard);
                // Destroyed listeners compare equal to null, and their transform must not be read.
                // The others must not have been thrown to infinity or NaN.
                if (listener != null)
                    Assert.True(float.IsFinite(listener.Transform.Position.LengthSquared()));
            }
            Scenes.Clear();
        }
        Assert.Equal((0, 0), (_world.Run.Errors, _world.Run.Exceptions));
    }

    /// <summary>
    /// Runs inside a notification. The change hits the box that was notified, except for
    /// DestroyOther, which hits whatever it touched, and that can be the ground.
    /// </summary>
    private static void Apply(Change change, SceneObject own, Collider2D other, SceneObject shelf)
    {
        var body = own.Get<Body2D>()!;
        var collider = own.Get<BoxCollider2D>()!;
        switch (change)
        {
            case Change.Destroy:
                EngineObject.Destroy(own);
                break;
            case Change.DestroyBody:
                EngineObject.Destroy(body);
                break;
            case Change.DestroyCollider:
                EngineObject.Destroy(collider);
                break;
            case Change.SwitchOff:
                collider.Enabled = false;
                break;
            case Change.Reactivate:
                // Off and on again within one handler, with no physics step between.
                own.SetActive(false);
                own.SetActive(true);
                break;
            case Change.SwapTrigger:
                collider.IsTrigger = !collider.IsTrigger;
                break;
            case Change.SwapKinematic:
                body.Kinematic = !body.Kinematic;
                body.Velocity = Vector2.UnitX;
                break;
            case Change.Stand:
                body.Kind = BodyKind2D.Static;
                break;
            case Change.Reparent:
                // Boxes 0 to 2 start below the shelf and the others without a parent, so the first
                // change goes in both directions.
                own.Transform.Parent = own.Transform.Parent is null ? shelf.Transform : null;
                break;
            case Change.Vanish:
                // A scale of zero leaves the collider without any extent; the second change
                // restores it.
                own.Transform.LocalScale = own.Transform.LocalScale == Vector3.Zero ? Vector3.One : Vector3.Zero;
                break;
            case Change.DestroyOther:
                EngineObject.Destroy(other.Object);
                break;
            case Change.ReplaceBody:
                // The new body is added in the same handler that destroys the old one, so the
                // object gets a successor before the next step.
                EngineObject.Destroy(body);
                own.Add<Body2D>().Velocity = new Vector2(0, 3);
                break;
            case Change.Teleport:
                body.Position += new Vector2(0, 5);
                break;
            case Change.Reshape:
                collider.Size = new Vector2(0.5f);
                break;
        }
    }

    /// <summary>
    /// The three parts stand in one column and reach the portal in the same step. The first
    /// notification disables the portal, and the two that would follow must not be delivered.
    /// </summary>
    [Fact]
    public void Trigger_that_disables_itself_notices_only_the_first_of_three_colliders()
    {
        PhysicsWorld2D.Gravity = Vector2.Zero;
        var portal = _world.Box("Portal", new Vector2(5, 0), new Vector2(1, 8), 'S').Add<FlatListener>();
        var car = new SceneObject("Car");
        var body = car.Add<Body2D>();
        // ToArray matters: Select is lazy, and without it the parts would not be created here.
        var parts = Enumerable.Range(-1, 3).Select(i =>
        {
            var part = new SceneObject("Part", car);
            part.Transform.LocalPosition = new Vector3(0, i * 1.2f, 0);
            return part.Add<BoxCollider2D>();
        }).ToArray();
        var heard = car.Add<FlatListener>();
        body.Velocity = new Vector2(10, 0);
        portal.Does = (_, _) => portal.Get<Collider2D>()!.Enabled = false;
        _world.Steps(60);
        Assert.Equal(("trigger+", "trigger+"), (portal.Heard, heard.Heard));
        // Without the handler the portal stays enabled, so in the second half all three parts are
        // noticed.
        portal.Does = null;
        portal.Calls.Clear();
        body.Position = new Vector2(5, 0);
        portal.Get<Collider2D>()!.Enabled = true;
        _world.Steps(3);
        // The three ends come about in three ways: a disabled collider, a deactivated object, and
        // the last part driving out at 10 m/s.
        parts[0].Enabled = false;
        parts[1].Object.SetActive(false);
        _world.Steps(30);
        Assert.Equal((3, 3), (portal.Count("trigger+"), portal.Count("trigger-")));
    }
}
