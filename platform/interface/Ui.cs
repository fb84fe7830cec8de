namespace Stage;

/// <summary>
/// Creates elements of the user interface. Each call creates one element with the given name and position, below a parent that already
/// exists.
/// </summary>
public static class Ui
{
    /// <summary>Creates a canvas that fills the screen. Canvases with a higher order are drawn on top.</summary>
    public static SceneObject Canvas(string name, int order = 0)
    {
        var made = SceneObject.Element(name);
        made.Add<Canvas>().Order = order;
        return made;
    }

    /// <summary>Creates an element without a visible component.</summary>
    public static SceneObject Group(SceneObject parent, string name, Place place)
    {
        var made = SceneObject.Element(name, parent);
        place.ApplyTo(made.Rect);
        return made;
    }

    /// <summary>Creates an element with one component.</summary>
    public static T Element<T>(SceneObject parent, string name, Place place) where T : Component =>
        Group(parent, name, place).Add<T>();

    public static Image Box(SceneObject parent, string name, Place place, Color color, float radius = 0)
    {
        var image = Element<Image>(parent, name, place);
        image.Color = color;
        image.CornerRadius = radius;
        return image;
    }

    public static Image Box(SceneObject parent, string name, Place place, BoxStyle style)
    {
        var image = Element<Image>(parent, name, place);
        image.Style = style;
        return image;
    }

    public static Image Picture(SceneObject parent, string name, Place place, Sprite? sprite)
    {
        var image = Element<Image>(parent, name, place);
        image.Sprite = sprite;
        return image;
    }

    public static RawImage Texture(SceneObject parent, string name, Place place, Texture? texture)
    {
        var image = Element<RawImage>(parent, name, place);
        image.Texture = texture;
        return image;
    }

    /// <summary>Creates a text. Presses pass through it.</summary>
    public static T Text<T>(SceneObject parent, string name, Place place, string text, TextStyle style) where T : UiText
    {
        var made = Element<T>(parent, name, place);
        made.TakesPointer = false;
        made.SetStyle(style);
        made.Text = text;
        return made;
    }

    public static UiText Text(SceneObject parent, string name, Place place, string text, TextStyle style) =>
        Text<UiText>(parent, name, place, text, style);

    /// <summary>Creates an image that covers the parent and blocks presses on elements behind it.</summary>
    public static Image Blocker(SceneObject parent, string name, Color? color = null) =>
        Box(parent, name, Place.Fill(), color ?? Color.Clear);

    public static Button Button(SceneObject parent, string name, Place place, BoxStyle style)
    {
        var face = Box(parent, name, place, style);
        var button = face.Object.Add<Button>();
        button.TargetGraphic = face;
        return button;
    }

    /// <summary>Creates a toggle that shows a mark while it is on.</summary>
    public static Toggle Toggle(SceneObject parent, string name, Place place, BoxStyle style, BoxStyle mark, float inset = 12)
    {
        var toggle = Box(parent, name, place, style).Object.Add<Toggle>();
        var shown = Box(toggle.Object, "Mark", Place.Fill(inset), mark);
        shown.TakesPointer = false;
        toggle.Mark = shown;
        return toggle;
    }

    /// <summary>Creates a bar with values from 0 to 1. If it is not interactable, it only shows a value and ignores presses.</summary>
    public static Slider Bar(SceneObject parent, string name, Place place, BarStyle style, bool interactable = false)
    {
        var track = Box(parent, name, place, style.Track);
        track.TakesPointer = interactable;
        var slider = track.Object.Add<Slider>();
        slider.Interactable = interactable;
        var fill = Box(track.Object, "Fill", Place.Fill(style.Track.BorderWidth), style.Fill);
        fill.Mode = ImageMode.Filled;
        fill.TakesPointer = false;
        slider.Fill = fill;
        if (style.KnobSize > 0)
        {
            var knob = Box(track.Object, "Knob", Place.Sized(style.KnobSize, style.KnobSize), style.Knob);
            knob.TakesPointer = interactable;
            slider.Handle = knob.Object.Rect;
        }
        return slider;
    }

    public static LayoutGroup Row(
        SceneObject parent,
        string name,
        Place place,
        float spacing = 0,
        Alignment alignment = Alignment.MiddleCenter
    ) => Line(parent, name, place, Axis.Horizontal, spacing, alignment);

    public static LayoutGroup Column(
        SceneObject parent,
        string name,
        Place place,
        float spacing = 0,
        Alignment alignment = Alignment.UpperCenter
    ) => Line(parent, name, place, Axis.Vertical, spacing, alignment);

    private static LayoutGroup Line(SceneObject parent, string name, Place place, Axis direction, float spacing, Alignment alignment)
    {
        var group = Element<LayoutGroup>(parent, name, place);
        group.Direction = direction;
        group.Spacing = spacing;
        group.Alignment = alignment;
        return group;
    }

    /// <summary>Creates a scrolling column. Add entries as children of <see cref="ScrollView.Content"/>; they fill its width.</summary>
    public static ScrollView List(SceneObject parent, string name, Place place, float spacing = 0)
    {
        var view = Element<ScrollView>(parent, name, place);
        // Adds an invisible image behind the entries, so that the list can also be scrolled by touching the space between them.
        view.Object.Add<Image>().Color = Color.Clear;
        var column = Column(view.Object, "Content", Place.TopStrip(0, 0), spacing);
        column.ChildWidth = ChildSize.Share;
        column.Object.Add<ContentSizeFitter>().FitHeight = true;
        view.Content = column.Object.Rect;
        return view;
    }
}
