namespace Platform.Tests.Interface;

public sealed class ColliderPointerTests : Screens
{
    private readonly Knob _knob;

    public ColliderPointerTests()
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag };
        camera.Add<Camera>();
        var thing = new SceneObject("Thing");
        thing.Transform.Position = new Vector3(0, 0, 10);
        thing.Add<BoxCollider>().Size = Vector3.One * 2;
        _knob = thing.Add<Knob>();
        var events = thing.Add<PointerEvents>();
        events.OnDown.Add(() => Seen.Add("bound"));
        Run.Step(2);
        Seen.Clear();
    }

    [Fact]
    public void Disabled_component_gets_presses_on_its_collider_even_behind_an_element()
    {
        _knob.Enabled = false;
        Tap(540, 960);
        Assert.Equal("down bound up click", Take());
        var cover = Ui.Blocker(Canvas, "Cover");
        Tap(540, 960);
        Assert.Equal("down up click", Take());
        cover.Object.SetActive(false);
        Down(540, 960);
        Move(540, 100);
        Up();
        Assert.Equal("down bound up", Take());
        Tap(540, 100);
        Assert.Equal("", Take());
        Down(540, 960);
        _knob.Object.SetActive(false);
        Up();
        Assert.Equal("down bound", Take());
    }

    [Fact]
    public void Press_goes_through_a_trigger_without_listeners()
    {
        var zone = new SceneObject("Zone");
        zone.Transform.Position = new Vector3(0, 0, 5);
        zone.Add<BoxCollider>().IsTrigger = true;
        Run.Step(2);
        Seen.Clear();
        Tap(540, 960);
        Assert.Equal("down bound up click", Take());
        zone.Add<PointerEvents>().OnClick.Add(static () => Seen.Add("zone"));
        Tap(540, 960);
        Assert.Equal("zone", Take());
    }

    // The pressed object's front is at z = 9. The first value moves the camera along z.
    [Theory]
    [InlineData(0, "flat")]
    [InlineData(-20, "down bound up click")]
    public void Collider_in_2D_is_pressed_where_z_is_0(float cameraZ, string expected)
    {
        Camera.Main!.Transform.Position = new Vector3(0, 0, cameraZ - 5);
        var flat = new SceneObject("Flat");
        flat.Transform.Position = new Vector3(0, 0, 3);
        flat.Add<BoxCollider2D>();
        flat.Add<PointerEvents>().OnClick.Add(static () => Seen.Add("flat"));
        if (cameraZ < 0)
            _knob.Transform.Position = new Vector3(0, 0, -10);
        Run.Step(2);
        Seen.Clear();
        Tap(540, 960);
        Assert.Equal(expected, Take());
    }

    private sealed class Knob : Component, IColliderPointer
    {
        public void OnColliderDown() => Seen.Add("down");

        public void OnColliderUp() => Seen.Add("up");

        public void OnColliderClick() => Seen.Add("click");
    }
}
