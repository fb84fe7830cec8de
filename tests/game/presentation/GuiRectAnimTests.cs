namespace Game.Tests.Presentation;

public sealed class GuiRectAnimTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();
    private readonly GuiRectAnim _panel;
    private readonly List<string> _told = [];

    public GuiRectAnimTests()
    {
        new SceneObject("GameManager").Add<GameManager>();
        var canvas = SceneObject.Element("Canvas");
        canvas.Add<Canvas>();
        var row = SceneObject.Element("Row", canvas);
        row.SetActive(false);
        var panel = SceneObject.Element("Panel", row);
        ((RectTransform)panel.Transform).SizeDelta = new Vector2(200, 100);
        ((RectTransform)panel.Transform).AnchoredPosition = new Vector2(50, 60);
        _panel = panel.Add<GuiRectAnim>();
        _panel.myDirection = GuiRectAnim.AnimDirection.right;
        _panel.OnShowStartEvent.Add(() => _told.Add("shows"));
        _panel.OnShowEndEvent.Add(() => _told.Add("shown"));
        _panel.OnHideStartEvent.Add(() => _told.Add("hides"));
        _panel.OnHideEndEvent.Add(() => _told.Add("hidden"));
    }

    public void Dispose() => _run.Dispose();

    private void Appear()
    {
        _panel.Transform.Parent!.Object.SetActive(true);
        Time.Scale = 0;
    }

    private Vector2 Place => ((RectTransform)_panel.Transform).AnchoredPosition;

    [Theory]
    [InlineData(GuiRectAnim.AnimDirection.right, 50 + 0.51f * 1280, 60)]
    [InlineData(GuiRectAnim.AnimDirection.left, 50 - 0.51f * 1280, 60)]
    [InlineData(GuiRectAnim.AnimDirection.up, 50, 60 + 0.51f * 2020)]
    [InlineData(GuiRectAnim.AnimDirection.down, 50, 60 - 0.51f * 2020)]
    [InlineData(GuiRectAnim.AnimDirection.custom, 57, 52)]
    public void Panel_that_was_never_active_knows_its_hidden_position(GuiRectAnim.AnimDirection direction, float x, float y)
    {
        _panel.myDirection = direction;
        _panel.hideOrDeltaPos = new Vector2(7, -8);
        _panel.HideImmediately();
        Assert.Equal(x, Place.X, 1);
        Assert.Equal(y, Place.Y, 1);
    }

    [Fact]
    public void Button_accepts_presses_only_between_sliding_in_and_sliding_out()
    {
        EventSystem.Ensure();
        _panel.speed = 2;
        _panel.dontChangeButton = true;
        var button = Ui.Button(_panel.Object, "Buy", Stage.Place.Fill(), new BoxStyle());
        button.OnClick.Add(() => _told.Add("bought"));
        Appear();
        _panel.Show();
        // One unit before its final position the panel looks as if it had arrived.
        while (Place.X > 51)
        {
            _run.TryPress("Buy");
            _run.Step();
            _run.Pointer.Up();
            _run.Step();
        }
        Assert.DoesNotContain("bought", _told);

        _run.TryPress("Buy");
        _run.Step();
        _run.Pointer.Up();
        _run.Step(2);
        Assert.Contains("bought", _told);

        _told.Clear();
        _panel.Hide();
        _run.Step();
        _run.TryPress("Buy");
        _run.Step();
        _run.Pointer.Up();
        _run.Step(2);
        Assert.DoesNotContain("bought", _told);
    }

    [Fact]
    public void Panel_slides_while_the_game_is_paused_and_can_reverse_midway()
    {
        Appear();
        _panel.Show(() => _told.Add("done"));
        Assert.Equal(50 + 0.51f * 1280, Place.X, 1);
        var last = Place.X;
        for (var i = 0; i < 30; i++)
        {
            _run.Step();
            Assert.InRange(Place.X, 50, last);
            last = Place.X;
        }
        _panel.Hide(() => _told.Add("gone"));
        Assert.Equal(last, Place.X);
        _run.Step(1);
        Assert.InRange(Place.X, last, last + 20);
        _run.Step(121);
        Assert.Equal(50 + 0.51f * 1280, Place.X, 1);
        Assert.False(_panel.IsAnimating || _panel.Enabled);
        Assert.Equal(["shows", "hides", "gone", "hidden"], _told);

        _told.Clear();
        _panel.Show(() => _told.Add("done"));
        _run.Step(122);
        Assert.Equal(new Vector2(50, 60), Place);
        _panel.Show(() => _told.Add("at once"));
        Assert.Equal(["shows", "done", "shown", "at once"], _told);
    }

    [Fact]
    public void Panel_enters_from_one_side_and_leaves_to_the_other()
    {
        Appear();
        _panel.useOppositeExitDirection = true;
        _panel.Show();
        Assert.True(Place.X > 600);
        _run.Step(125);
        _panel.Hide();
        _run.Step(125);
        Assert.Equal(50 - 0.51f * 1280, Place.X, 1);
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(30, false)]
    public void Delayed_show_is_cancelled_by_hiding_the_panel(int hideAfter, bool shown)
    {
        Appear();
        _panel.HideImmediately();
        _panel.Show(1f);
        if (hideAfter > 0)
        {
            _run.Step(hideAfter);
            _panel.Hide();
        }
        _run.Step(58);
        Assert.False(_panel.show);
        _run.Step(5);
        Assert.Equal(shown, _panel.show);
    }

    [Fact]
    public void Hiding_a_hidden_panel_takes_one_frame()
    {
        Appear();
        _panel.disableObjectOnHide = false;
        _panel.HideImmediately();
        _run.Step(2);
        _told.Clear();
        _panel.Hide(() => _told.Add("gone"));
        Assert.Equal(["hides"], _told);
        _run.Step(1);
        Assert.Equal(["hides", "gone", "hidden"], _told);
    }

    [Fact]
    public void Image_fades_out_and_is_switched_off()
    {
        var image = SceneObject.Element("Veil", _panel.Transform.Parent!.Parent!.Object).Add<Image>();
        image.Color = new Color(1, 0, 0, 0.5f);
        var fade = image.Object.Add<GuiImageAnim>();
        Time.Scale = 0;
        fade.ShowImmediately();
        fade.Hide();
        _run.Step(12);
        Assert.InRange(image.Color.A, 0.001f, 0.45f);
        _run.Step(95);
        Assert.Equal((false, 0f, false), (image.Enabled, image.Color.A, fade.Enabled));
        fade.Show();
        _run.Step(125);
        Assert.Equal((true, 0.5f), (image.Enabled, image.Color.A));
    }
}
