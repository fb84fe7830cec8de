using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Tells when the finger is to be held and when to let go: in white until it is done, then in green for a moment. Who still read
/// it would look for his mistake.
/// </summary>
internal sealed class FingerOrder : Component
{
    private static readonly Color Done = Color.Hex("5DF06C");

    // How much larger the word is until it is done, by how much it beats then, and how often in a second.
    private const float Loud = 1.2f;
    private const float Pulse = 0.12f;
    private const float Beat = 5;

    /// <summary>Seconds.</summary>
    private const float Praised = 0.5f;

    public GuiRectAnim panel = null!;
    public Label text = null!;

    private bool _isTold;
    private float _done;
    private bool _isShown;

    public static FingerOrder Put()
    {
        var canvas = Ui.Canvas("Canvas-Order");
        var order = canvas.Add<FingerOrder>();
        var panel = Ui.Group(canvas, "Order", Place.Bottom(0, 384, 900, 130));
        order.text = ScreenLook.Text(panel, "Text", Place.Fill(), "hold", 100, outline: 14);
        order.panel = ScreenLook.Appear(panel);
        return order;
    }

    /// <summary>Of the word that asks for this: green while the finger does so.</summary>
    public static Color ColorOf(bool toHold) => PlayerInput.AnyHeld == toHold ? Done : Color.White;

    protected override void OnFirstFrame() => panel.HideImmediately();

    /// <summary>Called in each frame in which there is something to be done.</summary>
    /// <param name="toHold">What is right in a moment.</param>
    /// <param name="isNow">It is so already: the word beats as long as the finger does something else.</param>
    public void Tell(bool toHold, bool isNow)
    {
        var isDone = PlayerInput.AnyHeld == toHold;
        _done = isDone ? _done + Time.RealDelta : 0;
        if (_done > Praised)
            return;
        text.LocalizedStringKey = toHold ? "hold" : "let_go";
        text.Color = ColorOf(toHold);
        text.Transform.LocalScale = new Vector3(isNow && !isDone ? Loud + Pulse * MathF.Sin((float)Time.Now * Beat * MathF.Tau) : 1);
        _isTold = true;
    }

    protected override void LateStep()
    {
        if (_isTold != _isShown)
        {
            _isShown = _isTold;
            if (_isShown)
                panel.Show();
            else
                panel.Hide();
        }
        _isTold = false;
    }
}
