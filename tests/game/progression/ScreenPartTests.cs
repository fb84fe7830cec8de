namespace Game.Tests.Progression;

public sealed class ScreenPartTests
{
    [Theory]
    [InlineData(25, 0, "0%")]
    [InlineData(26, 0.5f, "50%")]
    [InlineData(75, 0.5f, "50%")]
    [InlineData(90, 1, "100%")]
    public void Gauge_shows_the_nearest_allowed_value(float value, float filled, string text)
    {
        using var run = FreshRun.Start();
        CustomIndicator gauge = null!;
        run.Load(s =>
        {
            var canvas = Ui.Canvas("Canvas");
            gauge = Ui.Element<CustomIndicator>(canvas, "Gauge", Place.Sized(100, 100));
            gauge.fillImage = Ui.Box(canvas, "Fill", Place.Sized(100, 100), Color.White);
            gauge.textValue = Ui.Element<UiText>(canvas, "Text", Place.Sized(100, 100));
            gauge.useOnlyAllowedValues = true;
            gauge.allowedValuesFill = gauge.allowedValuesTxt = [0, 50, 100];
            gauge.rotateTrans = gauge.Transform;
            gauge.rotation1 = new Vector3(0, 0, 90);
        });
        gauge.SetValue(value);
        run.Step(120);

        Assert.Equal((filled, text), (gauge.fillImage!.FillAmount, gauge.textValue!.Text));
        Assert.Equal(value * 0.9f, gauge.Transform.LocalEuler.Z, 2);
    }

    [Theory]
    [InlineData(30, 50)]
    [InlineData(50, 60)]
    [InlineData(100, 80)]
    public void Level_sets_its_own_speed_limit(float limit, float result)
    {
        using var run = FreshRun.Start();
        Assert.Equal(limit, SpeedLimitPerLevel.TryOverrideSpeedLimit(limit));
        run.Load(static s =>
        {
            var level = s.Object("Limit").Add<SpeedLimitPerLevel>();
            level.speedLimitMultiplier = 1.2f;
            level.clampedSpeedLimit = 80;
            level.useMinSpeedLimit = true;
            level.minSpeedLimit = 50;
        });
        Assert.Equal(result, SpeedLimitPerLevel.TryOverrideSpeedLimit(limit), 3);
    }

    [Fact]
    public void Elements_are_clamped_around_the_middle_of_their_parent()
    {
        using var run = FreshRun.Start();
        ImageRectClamp small = null!, large = null!;
        run.Load(s =>
        {
            var canvas = Ui.Canvas("Canvas");
            small = Ui.Element<ImageRectClamp>(canvas, "Small", Place.TopLeft(0, 0, 50, 40));
            small.minSize = new Vector2(100, 0);
            large = Ui.Element<ImageRectClamp>(canvas, "Large", Place.Fill());
            large.maxSize = new Vector2(500);
            large.onlyWhenAspectBigger = true;
        });
        run.Step(2);

        Assert.Equal((new Vector2(100, 40), new Vector2(0.5f)), (small.Rect.Size, small.Rect.AnchorMin));
        Assert.Equal(Screen.Size, large.Rect.Size);
    }

    [Fact]
    public void World_positions_map_to_the_canvas_relative_to_its_pivot()
    {
        using var run = FreshRun.Start();
        Camera camera = null!;
        Canvas canvas = null!;
        run.Load(s =>
        {
            camera = s.Object("Camera").Add<Camera>();
            canvas = Ui.Canvas("Canvas").Get<Canvas>()!;
        });
        var corner = Ui.Group(canvas.Object, "Corner", Place.Fill().Around(0, 0)).Rect;

        Assert.True(Vector2.Distance(Vector2.Zero, canvas.WorldToCanvas(new Vector3(0, 0, 10), camera)) < 0.01f);
        Assert.True(Vector2.Distance(new Vector2(540, 960), canvas.WorldToCanvas(new Vector3(0, 0, 10), camera, corner)) < 0.01f);
        Assert.Equal(new Vector2(-540, 960), canvas.ScreenToCanvas(new Vector2(0, 1920)));
        camera.Target = new RenderTexture(100, 100);
        Assert.Equal(new Vector2(540, 960), canvas.ScreenToCanvas(new Vector2(100, 100), camera));
    }

    [Fact]
    public void Input_is_switched_off_once_and_returns_with_the_player()
    {
        using var run = FreshRun.Start();
        run.Load(static s => { });
        ApplicationPauseHelper.Create();
        var input = EventSystemController.Instance;
        var seen = new List<bool>();
        input.EventSystemStateChanged.Add(seen.Add);

        input.SetEventSystem(false);
        input.SetEventSystem(false);
        Assert.False(input.Get<PointerModule>()!.Enabled);
        run.Pause(5);
        run.Step(2);

        Assert.Equal([false, true], seen);
        Assert.True(input.Get<PointerModule>()!.Enabled);
        Assert.Same(input, EventSystemController.Instance);
    }

    [Fact]
    public void Button_stays_locked_for_a_while_after_it_has_slid_in()
    {
        using var run = FreshRun.Start();
        Button button = null!;
        run.Load(s =>
        {
            button = Ui.Element<Button>(Ui.Canvas("Canvas"), "Get", Place.Sized(200, 100));
            var slide = button.Object.Add<GuiRectAnim>();
            slide.hideImmediatelyAtAwake = slide.disableObjectOnHide = true;
            var wait = button.Object.Add<GetButtonDelay>();
            wait.content = Ui.Group(button.Object, "Lock", Place.Fill());
            wait.BUTTON_DELAY = 3;
        });
        QvPluginsBinding.isInReview = false;
        button.Get<GetButtonDelay>()!.Init();
        button.Get<GuiRectAnim>()!.Show();
        run.Step(185);
        Assert.False(button.Interactable);
        run.Step(20);
        Assert.True(button.Interactable);
    }
}
