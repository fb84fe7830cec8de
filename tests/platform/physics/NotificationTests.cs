/*
 * Tests when trigger and contact notifications are sent, to whom and with what data. Listener
 * components record the calls as short strings, which end in + for a begin, = for a stay and - for
 * an end; Heard leaves out the stays. A typical test places overlapping boxes, runs some physics
 * steps, changes colliders or bodies and then compares the record. Several tests make such changes
 * inside a handler, while the physics is still sending notifications. ContactProbe keeps the speed
 * and normal of a contact for the tests that need its data.
 */
namespace Platform.Tests.Physics;

public sealed class NotificationTests : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance of the class for each test case, so no two cases
    /// share a world.
    /// </summary>
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    private Listener Listen(SceneObject target) => target.Add<Listener>();

    /// <summary>
    /// The child gets a collider but no body of its own, so it belongs to the body of its parent,
    /// if there is one.
    /// </summary>
    private static SceneObject Child(SceneObject parent, bool trigger, Vector3 size, Vector3 at = default)
    {
        var child = new SceneObject("Child", parent);
        child.Transform.LocalPosition = at;
        var collider = child.Add<BoxCollider>();
        collider.Size = size;
        collider.IsTrigger = trigger;
        return child;
    }

    // Kinds of colliders: s static, k kinematic, d dynamic. Capital letters are triggers.
    [Theory]
    [InlineData("dS", "trigger+", "trigger+")]
    [InlineData("dK", "trigger+", "trigger+")]
    [InlineData("dD", "trigger+", "trigger+")]
    [InlineData("Ds", "trigger+", "trigger+")]
    [InlineData("DS", "trigger+", "trigger+")]
    [InlineData("kS", "trigger+", "trigger+")]
    [InlineData("Ks", "trigger+", "trigger+")]
    [InlineData("kK", "trigger+", "trigger+")]
    [InlineData("KK", "trigger+", "trigger+")]
    [InlineData("KS", "trigger+", "trigger+")]
    [InlineData("sS", "", "")]
    [InlineData("SS", "", "")]
    [InlineData("ds", "contact+", "contact+")]
    [InlineData("dk", "contact+", "contact+")]
    [InlineData("dd", "contact+", "contact+")]
    [InlineData("ks", "", "")]
    [InlineData("kk", "", "")]
    public void Every_kind_of_pair_notifies_both_collider_and_body(string kinds, string first, string second)
    {
        // One listener sits on the collider's object and one on its parent, which carries the
        // body. The cases show the rules: a trigger pair needs a body on at least one side, and a
        // contact needs a dynamic body on at least one side.
        var listeners = new List<(Listener Own, Listener Body)>();
        for (var i = 0; i < 2; i++)
        {
            var kind = char.ToLowerInvariant(kinds[i]);
            var top = new SceneObject("Top");
            // The unit boxes are 0.95 apart, so they overlap by 5 cm from the start and no
            // movement is needed.
            top.Transform.Position = new Vector3(0, i * 0.95f, 0);
            if (kind != 's')
            {
                var body = top.Add<Body>();
                body.Kinematic = kind == 'k';
                body.UseGravity = false;
            }
            var child = Child(top, char.IsUpper(kinds[i]), Vector3.One);
            listeners.Add((Listen(child), Listen(top)));
        }
        _world.Steps(3);
        for (var i = 0; i < 2; i++)
        {
            var expected = i == 0 ? first : second;
            Assert.Equal(expected, listeners[i].Own.Heard);
            // A static object has no body on its parent, so the parent's listener must stay silent
            // even when the collider's own listener is called.
            Assert.Equal(char.ToLowerInvariant(kinds[i]) == 's' ? "" : expected, listeners[i].Body.Heard);
        }
    }

    [Fact]
    public void Contacts_begin_and_end_once_per_pair_of_colliders()
    {
        // The volume reaches 5 m from the origin in each direction and contains the three boxes at
        // X = -2, 0 and 2.
        var volume = Listen(_world.Box("Volume", Vector3.Zero, new Vector3(10), trigger: true));
        var mover = new SceneObject("Mover");
        var body = mover.Add<Body>();
        body.UseGravity = false;
        var colliders = Enumerable.Range(0, 3).Select(i => Child(mover, false, Vector3.One, new Vector3(i * 2 - 2, 0, 0))).ToArray();
        _world.Steps(3);
        Assert.Equal("trigger+ trigger+ trigger+", volume.Heard);
        // Disabling a collider and deactivating its object must both end the overlap, although
        // nothing has moved.
        colliders[0].Get<Collider>()!.Enabled = false;
        colliders[1].SetActive(false);
        _world.Steps(2);
        Assert.Equal(2, volume.Count("trigger-"));
        // Moves the body out of the volume. The third collider is the last one that still takes
        // part, so the ends rise from 2 to 3 and the begins stay at 3.
        body.Position = new Vector3(0, 50, 0);
        _world.Steps(3);
        Assert.Equal(3, volume.Count("trigger-"));
        Assert.Equal(3, volume.Count("trigger+"));
        // Back inside, the third collider alone begins again, which makes 4.
        body.Position = Vector3.Zero;
        _world.Steps(3);
        Assert.Equal(4, volume.Count("trigger+"));
        // The first collider returns for the fifth begin, and the third is destroyed for the
        // fourth end. The second is still inactive and adds nothing.
        colliders[0].Get<Collider>()!.Enabled = true;
        EngineObject.Destroy(colliders[2]);
        _world.Steps(3);
        Assert.Equal((5, 4), (volume.Count("trigger+"), volume.Count("trigger-")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Trigger_that_disables_itself_acts_once_and_again_when_enabled(bool portalFirst)
    {
        SceneObject? portal = null;
        // The portal is created before or after the mover, so that the result can't depend on the
        // order of creation.
        if (portalFirst)
            portal = _world.Box("Portal", new Vector3(0, 0, 20), new Vector3(10), trigger: true);
        var mover = new SceneObject("Mover");
        var body = mover.Add<Body>();
        body.UseGravity = false;
        // Three colliders of one body enter the portal in the same step, so three begins are due
        // when the first handler runs.
        for (var i = 0; i < 3; i++)
            Child(mover, false, Vector3.One, new Vector3(i * 2 - 2, 0, 0));
        var rider = Listen(mover);
        portal ??= _world.Box("Portal", new Vector3(0, 0, 20), new Vector3(10), trigger: true);
        var turns = 0;
        var listener = Listen(portal);
        listener.Does = (call, other) =>
        {
            if (call != "trigger+")
                return;
            turns++;
            // Disabling the portal inside the first call must hold back the begins of the other
            // two colliders. No end is expected either, as the exact comparison of Heard below
            // shows.
            portal.Get<Collider>()!.Enabled = false;
            // Leaves the mover inside the portal, which reaches from Z = 15 to 25, so that
            // enabling the portal again causes a new begin.
            other.Body!.Position = new Vector3(0, 0, 18);
        };
        body.Position = new Vector3(0, 0, 18);
        _world.Steps(10);
        Assert.Equal(1, turns);
        Assert.Equal("trigger+", listener.Heard);
        Assert.Equal("trigger+", rider.Heard);
        // The three colliders are still inside, yet the handler disables the portal again at the
        // first call, so the turns rise by one and not by three.
        portal.Get<Collider>()!.Enabled = true;
        _world.Steps(10);
        Assert.Equal(2, turns);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Prop_removed_inside_its_own_trigger_call_does_not_disturb_the_vehicle(bool propFirst)
    {
        SceneObject? prop = null;
        if (propFirst)
            prop = _world.Box("Prop", Vector3.Zero, new Vector3(2), kinematic: true, trigger: true);
        var mover = _world.Box("Mover", new Vector3(0, 0.5f, 0), Vector3.One, mass: 100);
        mover.Get<Body>()!.UseGravity = false;
        prop ??= _world.Box("Prop", Vector3.Zero, new Vector3(2), kinematic: true, trigger: true);
        var jumps = 0;
        // Counts the begins on the mover's side, which must arrive even if the prop's handler has
        // run first and removed the prop.
        Listen(mover).Does = (call, _) => jumps += call == "trigger+" ? 1 : 0;
        var wakes = 0;
        Listen(prop).Does = (call, _) =>
        {
            if (call != "trigger+")
                return;
            wakes++;
            // Turns the prop from a kinematic trigger into a solid moving body and then removes
            // it, all within one call. The two still overlap at this moment, so a change that took
            // effect halfway could push the mover.
            prop.Get<Collider>()!.IsTrigger = false;
            prop.Get<Body>()!.Kinematic = false;
            prop.Get<Body>()!.Velocity = new Vector3(0, 0, 7);
            // The new speed must be readable at once, inside the handler, and not just after the
            // next step.
            Assert.Equal(new Vector3(0, 0, 7), prop.Get<Body>()!.Velocity);
            prop.SetActive(false);
        };
        _world.Steps(5);
        Assert.Equal((1, 1), (jumps, wakes));
    }

    [Fact]
    public void Disabled_components_get_notifications_but_inactive_objects_do_not()
    {
        var off = Listen(_world.Box("Off", Vector3.Zero, Vector3.One, trigger: true));
        var inactive = Listen(_world.Box("Inactive", Vector3.Zero, Vector3.One, trigger: true));
        var floor = Listen(_world.Box("Floor", new Vector3(0, -1, 0), Vector3.One));
        // Disables the listener components but leaves their objects active. These two must still
        // be called, unlike the one whose whole object is switched off in the next line.
        off.Enabled = floor.Enabled = false;
        inactive.Object.SetActive(false);
        // The box starts 1 cm above the floor, whose top is at -0.5, but already inside the
        // trigger. The floor therefore hears fewer stays, and its bound below is lower.
        var box = _world.Box("Box", new Vector3(0, 0.01f, 0), Vector3.One, mass: 1);
        _world.Steps(10);
        box.Get<Body>()!.Position = new Vector3(0, 50, 0);
        _world.Steps(3);
        Assert.Equal("trigger+ trigger-", off.Heard);
        Assert.Equal("contact+ contact-", floor.Heard);
        Assert.True(off.Count("trigger=") > 5 && floor.Count("contact=") > 3);
        Assert.Empty(inactive.Calls);
    }

    [Fact]
    public void Sliding_over_many_triangles_is_one_contact_and_resting_is_silent()
    {
        var ground = new SceneObject("Ground");
        var points = new List<Vector3>();
        var corners = new List<int>();
        // Makes a strip 10 m wide and 40 m long, with two points for each metre along Z.
        for (var z = 0; z <= 40; z++)
            points.AddRange([new Vector3(-5, 0, z), new Vector3(5, 0, z)]);
        // Two triangles per metre. For z = 0 they are 0, 2, 1 and 1, 2, 3, an order in which the
        // cross product of the edges points up.
        for (var z = 0; z < 40; z++)
            corners.AddRange([z * 2, z * 2 + 2, z * 2 + 1, z * 2 + 1, z * 2 + 2, z * 2 + 3]);
        ground.Add<MeshCollider>().Mesh = new Mesh { Vertices = [.. points], Triangles = [.. corners] };
        var box = _world.Box("Box", new Vector3(0, 0.5f, 2), Vector3.One, mass: 1);
        var listener = Listen(box);
        var first = default(Vector3);
        var normal = default(Vector3);
        var hit = Listen(ground);
        hit.Object.Add<ContactProbe>();
        box.Add<ContactProbe>();
        _world.Steps(5);
        box.Get<Body>()!.Velocity = new Vector3(0, 0, 10);
        _world.Seconds(4);
        // The box has slid over several rows of triangles by now, and passing from one triangle to
        // the next must not end or begin a contact.
        Assert.Equal("contact+", listener.Heard);
        Assert.True(box.Transform.Position.Z > 8);
        Assert.Equal(Vector3.Zero, box.Get<Body>()!.Velocity);
        first = box.Get<ContactProbe>()!.Velocity;
        normal = box.Get<ContactProbe>()!.Normal;
        // The box came from above, so seen from it the ground moves up and the normal points up.
        // The ground sees both the other way round.
        Assert.True(first.Y >= 0 && normal.Y > 0.99f);
        Assert.True(ground.Get<ContactProbe>()!.Velocity.Y <= 0 && ground.Get<ContactProbe>()!.Normal.Y < -0.99f);
        var stays = listener.Count("contact=");
        _world.Seconds(1);
        // The box is at rest, and a resting contact sends no more stays, so the count must not
        // change within a second.
        Assert.Equal(stays, listener.Count("contact="));
        // A trigger keeps reporting bodies that sleep in it.
        var volume = Listen(_world.Box("Volume", box.Transform.Position, new Vector3(3), trigger: true));
        _world.Steps(50);
        // One stay per step is expected over 50 steps. The margin of two leaves room for the
        // begin.
        Assert.InRange(volume.Count("trigger="), 48, 50);
    }

    [Fact]
    public void Both_bodies_of_a_hit_get_it_from_their_own_side()
    {
        var ground = _world.Ground();
        var box = _world.Box("Box", new Vector3(0, 0.9f, 0), Vector3.One, mass: 1);
        box.Get<Body>()!.UseGravity = false;
        // The bottom of the box is 0.4 m above the ground, so at 5 m/s it hits after about four
        // steps. Gravity is off, which keeps the speed at exactly these values until then.
        box.Get<Body>()!.Velocity = new Vector3(3, -5, 0);
        var own = box.Add<ContactProbe>();
        var other = ground.Add<ContactProbe>();
        _world.Steps(10);
        // The relative speed is the other side's minus the own one, from before the hit: 0 - (3,
        // -5, 0) gives (-3, 5, 0) for the box, and the ground gets the opposite.
        Assert.True(Vector3.Distance(new Vector3(-3, 5, 0), own.Velocity) < 0.01f, $"{own.Velocity}");
        Assert.True(Vector3.Distance(new Vector3(3, -5, 0), other.Velocity) < 0.01f, $"{other.Velocity}");
        Assert.True(own.Normal.Y > 0.99f && other.Normal.Y < -0.99f);
    }

    /// <summary>
    /// Keeps the data of the latest contact that began. Both fields stay zero until then, and stays
    /// and ends don't change them.
    /// </summary>
    private sealed class ContactProbe : Component
    {
        public Vector3 Velocity;
        public Vector3 Normal;

        protected override void ContactBegan(Contact contact)
        {
            Velocity = contact.RelativeVelocity;
            Normal = contact.Points[0].Normal;
        }
    }

    [Fact]
    public void Ignored_pairs_survive_deactivation_and_can_be_restored()
    {
        _world.Ground();
        var box = _world.Box("Box", new Vector3(0, 0.6f, 0), Vector3.One, mass: 1);
        // The top of the shelf is 3 cm above the ground, so the box must sink through it to reach
        // the ground, where the two keep overlapping.
        var shelf = _world.Box("Shelf", new Vector3(0, -0.02f, 0), new Vector3(1, 0.1f, 1));
        var listener = Listen(shelf);
        var a = box.Get<Collider>();
        var b = shelf.Get<Collider>();
        PhysicsWorld.Ignore(a, b);
        // Each change is undone by the next one, so the pair ends as it began. The steps in
        // between would reveal an ignored pair that is forgotten when a collider is rebuilt.
        foreach (var action in new Action[]
        {
            () => a!.Enabled = false, () => a!.Enabled = true, () => b!.IsTrigger = true, () => b!.IsTrigger = false,
            () => box.Get<Body>()!.Kinematic = true, () => box.Get<Body>()!.Kinematic = false,
            () => shelf.SetActive(false), () => shelf.SetActive(true),
        })
        {
            action();
            _world.Steps(3);
        }
        Assert.True(PhysicsWorld.IsIgnored(b, a));
        Assert.Empty(listener.Calls);
        // The arguments are swapped on purpose: the pair has no order, so it can be restored from
        // either side. The overlap must then be noticed without any further change.
        PhysicsWorld.Ignore(b, a, false);
        _world.Steps(20);
        Assert.Equal("contact+", listener.Heard);
    }

    [Fact]
    public void Layer_changes_act_at_once_and_are_reset_by_a_scene_load()
    {
        var water = Layers.Index("Water");
        var road = Layers.Index("Road");
        var floor = _world.Box("Floor", Vector3.Zero, new Vector3(5, 1, 5));
        var box = _world.Box("Box", new Vector3(0, 1, 0), Vector3.One, mass: 1);
        floor.Layer = water;
        box.Layer = road;
        var listener = Listen(box);
        _world.Seconds(2);
        Assert.Equal("contact+", listener.Heard);
        // The box has been lying on the floor for two seconds. The change must end the contact and
        // let the box fall, about 4.9 m in one second.
        PhysicsWorld.SetLayersMeet(water, road, false);
        _world.Seconds(1);
        Assert.Equal("contact+ contact-", listener.Heard);
        Assert.True(box.Transform.Position.Y < -2);
        PhysicsWorld.BounceThreshold = 5;
        // These settings are static and thus shared by whatever runs in the process. StartAnew
        // must bring back the defaults, in which water and road meet but two cars don't.
        PhysicsWorld.StartAnew();
        Assert.Equal(1, PhysicsWorld.BounceThreshold);
        Assert.True(PhysicsWorld.LayersMeet(water, road));
        var car = Layers.Index("Car");
        Assert.False(PhysicsWorld.LayersMeet(car, car));
    }

    [Fact]
    public void Notification_handlers_may_change_anything()
    {
        _world.Ground();
        var random = new ChanceSource(5);
        var objects = new List<SceneObject>();
        // Holds the begun and not yet ended touches as seen by one object, with contacts and
        // triggers kept apart, since a pair may change from one kind to the other.
        var open = new HashSet<(SceneObject, Collider, string)>();
        var lost = 0;
        for (var i = 0; i < 60; i++)
        {
            // The boxes form rows of eight at a spacing of 0.9 and so overlap their neighbours by
            // 10 cm. Number 10 is at X = 1.8 and Y = 1.9.
            var made = _world.Box(
                "Thing",
                new Vector3(i % 8 * 0.9f, 1 + i / 8 * 0.9f, 0),
                Vector3.One,
                mass: 1,
                kinematic: i % 3 == 0,
                trigger: i % 4 == 0
            );
            objects.Add(made);
            Listen(made).Does = (call, other) =>
            {
                // No contact may continue or end before it has begun.
                var touch = (made, other, call[..^1]);
                if (call[^1] == '+')
                    open.Add(touch);
                else if (!open.Contains(touch))
                    lost++;
                if (call[^1] == '-')
                    open.Remove(touch);
                var body = made.Get<Body>();
                // Ten of the sixty numbers have a case, so about one call in six changes
                // something.
                switch (random.Range(0, 60))
                {
                    case 0:
                        // The first object and the ground are spared when they are the other side;
                        // the handler's own object is destroyed instead.
                        EngineObject.Destroy(
                            other.Object == objects[0] ? made
                            : other.Object.Name == "Thing" ? other.Object
                            : made
                        );
                        break;
                    case 1:
                        made.SetActive(false);
                        break;
                    case 2:
                        if (body != null)
                            EngineObject.Destroy(body);
                        break;
                    case 3:
                        if (body == null)
                            made.Add<Body>().Velocity = Vector3.UnitY;
                        break;
                    case 4:
                        // For anything but a thing this sets false, so the ground stays solid.
                        // Case 9 keeps it enabled in a similar way.
                        other.IsTrigger = !other.IsTrigger && other.Object.Name == "Thing";
                        break;
                    case 5:
                        if (body != null)
                            body.Kinematic = !body.Kinematic;
                        break;
                    case 6:
                        PhysicsWorld.Ignore(made.Get<Collider>(), other, random.Range(0, 2) == 0);
                        break;
                    case 7:
                        made.Layer = random.Range(0, 4);
                        break;
                    case 8:
                        made.Transform.Position += new Vector3(0, 1, 0);
                        break;
                    case 9:
                        other.Enabled = !other.Enabled || other.Object.Name != "Thing";
                        break;
                }
            };
        }
        _world.Seconds(10);
        Assert.Equal((0, 0), (_world.Run.Exceptions, lost));
        // Makes sure that enough notifications were sent for the zeros above to mean something.
        Assert.True(objects.Sum(static o => o.Get<Listener>()!.Calls.Count) > 500);
    }
}
