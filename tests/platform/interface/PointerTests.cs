namespace Platform.Tests.Interface;

public sealed class PointerTests : Screens
{
    [Fact]
    public void A_button_that_shrinks_under_the_finger_is_still_clicked_near_its_edge()
    {
        var ear = Ear("A", Place.Sized(200, 200));
        ear.WhenDown = () => ear.Transform.LocalScale = new Vector3(0.8f);
        Tap(540 + 95, 960);
        Assert.Equal("A.down A.up A.click", Take());
    }

    [Fact]
    public void What_a_click_switches_on_does_not_see_the_release_of_that_click()
    {
        var sling = new SceneObject("Sling").Add<Sling>();
        sling.Enabled = false;
        Button("Start", Place.Sized(200, 200)).OnClick.Add(() => sling.Enabled = true);
        Tap(540, 960);
        Run.Step(3);
        Assert.Equal("Start.pressed", Take());
        Tap(540, 300);
        Assert.Equal("shot", Take());
    }

    [Fact]
    public void A_press_on_a_locked_group_is_swallowed_even_if_the_group_is_free_at_the_release()
    {
        Button("Behind", Place.Sized(200, 200));
        var panel = Ui.Group(Canvas, "Panel", Place.Sized(400, 400));
        Button("Buy", Place.Sized(200, 200), panel);
        Ear("A", Place.Sized(100, 100), panel);
        var group = panel.Add<CanvasGroup>();
        group.Interactable = false;
        Down(540, 960);
        group.Interactable = true;
        Up();
        Assert.Equal("", Take());
        Tap(540, 960);
        Assert.Equal("A.down A.up A.click", Take());
    }

    private sealed class Sling : Component
    {
        protected override void FrameStep()
        {
            if (PlayerInput.PointerUp)
                Seen.Add("shot");
        }
    }

    [Fact]
    public void A_press_that_is_dragged_out_ends_without_a_click()
    {
        Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        Move(900, 960);
        Up();
        Assert.Equal("A.down A.up", Take());
    }

    [Fact]
    public void A_deactivated_object_gets_its_release_and_no_click()
    {
        var ear = Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        ear.Object.SetActive(false);
        Run.Step(3);
        Assert.Equal("A.down A.off", Take());
        Up();
        Assert.Equal("A.up", Take());
    }

    [Fact]
    public void A_destroyed_object_gets_its_release_just_before_its_last_steps()
    {
        var ear = Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        EngineObject.Destroy(ear.Object);
        Run.Step();
        Up();
        Assert.Equal("A.down A.up A.off", Take());
    }

    [Fact]
    public void A_reload_releases_what_is_held_and_the_finger_presses_nothing_new()
    {
        Run.Load("Ear");
        Down(540, 960);
        Run.Load("Ear");
        Assert.Equal("B.down B.up B.off", Take());
        Run.Step(3);
        Up();
        Assert.Equal("", Take());
        Tap(540, 960);
        Assert.Equal("B.down B.up B.click", Take());
    }

    [Fact]
    public void Switching_the_input_off_releases_what_is_held_and_hits_nothing()
    {
        Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        var module = EventSystem.Current!.Get<PointerModule>()!;
        module.Enabled = false;
        Assert.Equal("A.down A.up", Take());
        Up();
        Tap(540, 960);
        Assert.False(EventSystem.IsPointerOverElement);
        Assert.Equal("", Take());
        module.Enabled = true;
        Tap(540, 960);
        Assert.Equal("A.down A.up A.click", Take());
    }

    [Fact]
    public void The_topmost_graphic_that_takes_the_pointer_decides()
    {
        Button("Below", Place.Sized(200, 200));
        var cover = Ui.Blocker(Canvas, "Cover");
        Tap(540, 960);
        Assert.Equal("", Take());
        cover.TakesPointer = false;
        Tap(540, 960);
        Assert.Equal("Below.pressed", Take());
        cover.TakesPointer = true;
        cover.Object.Add<CanvasGroup>().BlocksPointer = false;
        Tap(540, 960);
        Assert.Equal("Below.pressed", Take());
    }

    [Fact]
    public void Groups_without_interaction_stop_their_buttons_which_still_swallow_the_press()
    {
        var outer = Ear("Outer", Place.Sized(400, 400));
        var group = outer.Object.Add<CanvasGroup>();
        var button = Button("Inner", Place.Sized(200, 200), outer.Object);
        group.Interactable = false;
        Tap(540, 960);
        Assert.Equal("", Take());
        button.Object.Add<CanvasGroup>().IgnoreParentGroups = true;
        Tap(540, 960);
        Assert.Equal("Inner.pressed", Take());
    }

    [Fact]
    public void Scrolling_a_list_by_a_button_clicks_nothing_and_what_is_cut_off_cannot_be_hit()
    {
        var list = Ui.List(Canvas, "List", Place.Sized(300, 200));
        for (var i = 0; i < 5; i++)
            Button("B" + i, Place.Sized(300, 100), list.Content!.Object);
        Run.Step();
        Tap(540, 960 - 150);
        Assert.Equal("", Take());
        Down(540, 960 - 50);
        Move(540, 960 - 20);
        Move(540, 960 + 80);
        Up();
        Assert.Equal("", Take());
        Assert.Equal(100, list.Content!.AnchoredPosition.Y, 0.01f);
        Tap(540, 960 - 50);
        Assert.Equal("B2.pressed", Take());
        WindowInput.Take(new WindowEvent(WindowEventKind.Wheel, new Vector2(0, -1)));
        Run.Step();
        Assert.Equal(220, list.Content!.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void Two_fingers_hold_and_hit_and_each_gets_its_own_release()
    {
        Ear("Block", Place.Middle(-200, 0, 100, 100));
        Ear("Hit", Place.Middle(200, 0, 100, 100));
        var first = new ScriptedPointer(1);
        var second = new ScriptedPointer(2);
        first.Down(340, 960);
        Run.Step();
        second.Down(740, 960);
        Run.Step();
        second.Up();
        Run.Step();
        Assert.Equal("Block.down Hit.down Hit.up Hit.click", Take());
        Assert.True(EventSystem.IsElementSelected);
        first.Up();
        Run.Step();
        Assert.Equal("Block.up Block.click", Take());
        Assert.False(EventSystem.IsElementSelected);
    }

    [Fact]
    public void A_slider_jumps_to_the_press_drags_on_and_reports_changes_once()
    {
        var bar = Ui.Bar(Canvas, "Bar", Place.Sized(400, 50), new BarStyle { KnobSize = 40 }, interactable: true);
        bar.Max = 10;
        bar.OnChanged.Add(value => Seen.Add(value.ToString("0.#", System.Globalization.CultureInfo.InvariantCulture)));
        Down(540, 960);
        Run.Step();
        Move(640, 1200);
        Move(2000, 1200);
        Up();
        bar.Value = 20;
        Assert.Equal("5 7.5 10", Take());
        Assert.Equal(740, bar.Handle!.Position.X);
    }

    [Fact]
    public void A_flick_that_ends_in_the_frame_of_its_move_still_counts()
    {
        var bar = Ui.Bar(Canvas, "Bar", Place.Sized(400, 50), new BarStyle(), interactable: true);
        var list = Ui.List(Canvas, "List", Place.Bottom(0, 0, 300, 200));
        for (var i = 0; i < 5; i++)
            Button("B" + i, Place.Sized(300, 100), list.Content!.Object);
        Down(540, 960);
        Run.Pointer.Move(740, 960);
        Up();
        Assert.Equal(1, bar.Value);
        Down(540, 50);
        Run.Pointer.Move(540, 90);
        Up();
        Assert.Equal("", Take());
    }

    [Fact]
    public void Raising_a_click_in_code_runs_its_listeners_whatever_the_switches()
    {
        var button = Button("A", Place.Sized(200, 200));
        button.Interactable = false;
        button.Enabled = false;
        button.OnClick.Raise();
        Assert.Equal("A.pressed", Take());
    }

    [Fact]
    public void A_screen_button_answers_once_and_shields_what_lies_behind()
    {
        Button("Behind", Place.Sized(200, 200));
        var pass = Ui.Element<Pass>(Canvas, "Pass", Place.Sized(0, 0));
        Run.Step();
        Tap(540, 960);
        Run.Step(2);
        Assert.Equal("tested", Take());
        pass.Enabled = false;
        Run.Step();
        Tap(540, 960);
        Assert.Equal("Behind.pressed", Take());
    }

    private sealed class Pass : Component
    {
        protected override void ScreenPass()
        {
            if (ScreenButtons.Button(500, 920, 80, 80, "Test"))
                Seen.Add("tested");
        }
    }
}
