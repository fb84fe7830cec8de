/*
 * Checks how presses, drags and releases find their element, and what happens when that element
 * changes while the finger is down. Down, Move, Up and Tap from the base class drive a scripted
 * finger and step a frame after each action. Ears record the raw down, up and click events, while
 * buttons record only their final press. The expected strings therefore fix the order of events as
 * well as their number. Most taps go to (540, 960), the middle of the screen, where elements
 * overlap on purpose.
 */
namespace Platform.Tests.Interface;

public sealed class PointerTests : Screens
{
    [Fact]
    public void Button_that_shrinks_when_pressed_is_still_clicked_near_its_edge()
    {
        var ear = Ear("A", Place.Sized(200, 200));
        ear.WhenDown = () => ear.Transform.LocalScale = new Vector3(0.8f);
        // The finger is 95 units from the centre, and the shrunken box reaches only 80. The click
        // must still come, although the release no longer lies on the box.
        Tap(540 + 95, 960);
        Assert.Equal("A.down A.up A.click", Take());
    }

    [Fact]
    public void Object_activated_by_a_click_does_not_receive_its_release()
    {
        var sling = new SceneObject("Sling").Add<Sling>();
        sling.Enabled = false;
        // The click happens in the frame of the release. If the sling still saw that release, it
        // would shoot without a press of its own.
        Button("Start", Place.Sized(200, 200)).OnClick.Add(() => sling.Enabled = true);
        Tap(540, 960);
        Run.Step(3);
        Assert.Equal("Start.pressed", Take());
        Tap(540, 300);
        Assert.Equal("shot", Take());
    }

    [Fact]
    public void Press_on_a_locked_group_never_clicks_even_if_it_is_unlocked_meanwhile()
    {
        Button("Behind", Place.Sized(200, 200));
        var panel = Ui.Group(Canvas, "Panel", Place.Sized(400, 400));
        Button("Buy", Place.Sized(200, 200), panel);
        Ear("A", Place.Sized(100, 100), panel);
        var group = panel.Add<CanvasGroup>();
        group.Interactable = false;
        Down(540, 960);
        // The lock is lifted between press and release, so the click must depend on the state at
        // the press. Nothing goes to "Behind" either, because the locked panel still takes the
        // press.
        group.Interactable = true;
        Up();
        Assert.Equal("", Take());
        Tap(540, 960);
        // The ear was added after "Buy" and lies on top of it, so it receives the tap alone.
        Assert.Equal("A.down A.up A.click", Take());
    }

    /// <summary>
    /// Reads the raw input instead of pointer events, so it reacts to a release anywhere on the
    /// screen.
    /// </summary>
    private sealed class Sling : Component
    {
        protected override void FrameStep()
        {
            if (PlayerInput.PointerUp)
                Seen.Add("shot");
        }
    }

    [Fact]
    public void Press_that_is_dragged_off_a_button_does_not_click()
    {
        Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        Move(900, 960);
        Up();
        // The release reaches the element that was pressed, even though the finger is at 900 and
        // the box ends at 640.
        Assert.Equal("A.down A.up", Take());
    }

    [Fact]
    public void Deactivated_object_gets_its_release_but_no_click()
    {
        var ear = Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        ear.Object.SetActive(false);
        Run.Step(3);
        // Deactivating alone sends no release. It comes once the finger is lifted, here after
        // "off".
        Assert.Equal("A.down A.off", Take());
        Up();
        Assert.Equal("A.up", Take());
    }

    [Fact]
    public void Destroyed_object_gets_its_release_before_OnDestroyed()
    {
        var ear = Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        EngineObject.Destroy(ear.Object);
        Run.Step();
        Up();
        // Unlike a deactivated element, a destroyed one can't wait for the finger, so "up" comes
        // before "off". Lifting the finger later adds nothing.
        Assert.Equal("A.down A.up A.off", Take());
    }

    [Fact]
    public void Reload_releases_held_elements_and_the_finger_presses_nothing_new()
    {
        Run.Load("Ear");
        Down(540, 960);
        // Loads the same scene again while the finger is down. The old box gets its release and
        // goes, and the new box at the same place must ignore a finger that was already there.
        Run.Load("Ear");
        Assert.Equal("B.down B.up B.off", Take());
        Run.Step(3);
        Up();
        Assert.Equal("", Take());
        Tap(540, 960);
        Assert.Equal("B.down B.up B.click", Take());
    }

    [Fact]
    public void Disabling_the_input_releases_held_elements()
    {
        Ear("A", Place.Sized(200, 200));
        Down(540, 960);
        var module = EventSystem.Current!.Get<PointerModule>()!;
        module.Enabled = false;
        // No frame runs between disabling the module and this check, so the release is sent at
        // once, and without a click.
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
    public void Topmost_graphic_that_accepts_the_pointer_receives_it()
    {
        Button("Below", Place.Sized(200, 200));
        var cover = Ui.Blocker(Canvas, "Cover");
        Tap(540, 960);
        Assert.Equal("", Take());
        cover.TakesPointer = false;
        Tap(540, 960);
        Assert.Equal("Below.pressed", Take());
        cover.TakesPointer = true;
        // Shows the second way to let presses through: the cover takes the pointer again, but its
        // group does not block it.
        cover.Object.Add<CanvasGroup>().BlocksPointer = false;
        Tap(540, 960);
        Assert.Equal("Below.pressed", Take());
    }

    [Fact]
    public void Buttons_in_a_locked_group_do_not_click_but_still_block_the_press()
    {
        var outer = Ear("Outer", Place.Sized(400, 400));
        var group = outer.Object.Add<CanvasGroup>();
        var button = Button("Inner", Place.Sized(200, 200), outer.Object);
        group.Interactable = false;
        Tap(540, 960);
        Assert.Equal("", Take());
        // A group on the button itself that ignores its parents lifts the lock for this button
        // only.
        button.Object.Add<CanvasGroup>().IgnoreParentGroups = true;
        Tap(540, 960);
        Assert.Equal("Inner.pressed", Take());
    }

    [Fact]
    public void Dragging_a_list_by_a_button_does_not_click_and_clipped_buttons_get_no_press()
    {
        var list = Ui.List(Canvas, "List", Place.Sized(300, 200));
        for (var i = 0; i < 5; i++)
            Button("B" + i, Place.Sized(300, 100), list.Content!.Object);
        Run.Step();
        // The list spans 860 to 1060, so this point lies 50 units below it, where "B2" would be if
        // it were not clipped.
        Tap(540, 960 - 150);
        Assert.Equal("", Take());
        Down(540, 960 - 50);
        Move(540, 960 - 20);
        Move(540, 960 + 80);
        Up();
        Assert.Equal("", Take());
        // The finger travels 130 units, but the first 30 only start the drag, so the content moves
        // by the other 100. "B2" is then where "B1" was.
        Assert.Equal(100, list.Content!.AnchoredPosition.Y, 0.01f);
        Tap(540, 960 - 50);
        Assert.Equal("B2.pressed", Take());
        WindowInput.Take(new WindowEvent(WindowEventKind.Wheel, new Vector2(0, -1)));
        Run.Step();
        // One notch of the wheel scrolls by 120 units. The content can move by 500 - 200 = 300, so
        // the limit is not reached.
        Assert.Equal(220, list.Content!.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void Two_fingers_press_independently_and_each_gets_its_own_release()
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
        // The first finger still holds "Block", so an element stays selected until that finger is
        // lifted too.
        Assert.True(EventSystem.IsElementSelected);
        first.Up();
        Run.Step();
        Assert.Equal("Block.up Block.click", Take());
        Assert.False(EventSystem.IsElementSelected);
    }

    [Fact]
    public void Slider_jumps_to_the_press_follows_the_drag_and_reports_changes_once()
    {
        var bar = Ui.Bar(Canvas, "Bar", Place.Sized(400, 50), new BarStyle { KnobSize = 40 }, interactable: true);
        bar.Max = 10;
        bar.OnChanged.Add(value => Seen.Add(value.ToString("0.#", System.Globalization.CultureInfo.InvariantCulture)));
        Down(540, 960);
        Run.Step();
        // The bar spans 340 to 740, so 640 is three quarters of 10. The height of 1200 lies
        // outside the bar, which no longer matters once the drag has begun.
        Move(640, 1200);
        Move(2000, 1200);
        Up();
        // The value is limited to 10, which it already has, so no fourth change is reported.
        bar.Value = 20;
        Assert.Equal("5 7.5 10", Take());
        Assert.Equal(740, bar.Handle!.Position.X);
    }

    [Fact]
    public void Quick_swipe_that_ends_in_the_frame_of_its_move_still_counts()
    {
        var bar = Ui.Bar(Canvas, "Bar", Place.Sized(400, 50), new BarStyle(), interactable: true);
        var list = Ui.List(Canvas, "List", Place.Bottom(0, 0, 300, 200));
        for (var i = 0; i < 5; i++)
            Button("B" + i, Place.Sized(300, 100), list.Content!.Object);
        Down(540, 960);
        // Moves without a step, so that the move and the release fall into the same frame.
        Run.Pointer.Move(740, 960);
        Up();
        Assert.Equal(1, bar.Value);
        Down(540, 50);
        Run.Pointer.Move(540, 90);
        Up();
        // The finger moved 40 units over the list, which makes it a drag, so the button below gets
        // no click.
        Assert.Equal("", Take());
    }

    [Fact]
    public void Click_raised_in_code_runs_its_listeners_even_on_a_disabled_button()
    {
        var button = Button("A", Place.Sized(200, 200));
        button.Interactable = false;
        button.Enabled = false;
        button.OnClick.Raise();
        Assert.Equal("A.pressed", Take());
    }

    [Fact]
    public void Screen_button_reacts_once_and_shields_elements_behind_it()
    {
        Button("Behind", Place.Sized(200, 200));
        // The element itself has no size, so it is the screen button, drawn around the middle,
        // that takes the tap.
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
