using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Tells players when to hold the finger down and when to lift it. The text is white until they do so. It then turns green for a moment and
/// disappears.
/// </summary>
internal sealed class FingerPrompt : Component
{
    private static readonly Color DoneColor = Color.Hex("5DF06C");

    /// <summary>Scale of the text until the player follows the prompt.</summary>
    private const float PromptScale = 1.2f;

    /// <summary>Size of the text's pulse, as a fraction of its scale.</summary>
    private const float PulseSize = 0.12f;

    /// <summary>Pulses of the text per second.</summary>
    private const float PulseRate = 5;

    /// <summary>How long the text stays green, in seconds.</summary>
    private const float PraiseTime = 0.5f;

    public GuiRectAnim panel = null!;
    public Label text = null!;

    private bool _isTold;
    private float _done;
    private bool _isShown;

    public static FingerPrompt Put()
    {
        var canvas = Ui.Canvas("Canvas-Order");
        var order = canvas.Add<FingerPrompt>();
        var panel = Ui.Group(canvas, "Order", Place.Bottom(0, 384, 900, 130));
        order.text = ScreenLook.Text(panel, "Text", Place.Fill(), "hold", 100, outline: 14);
        order.panel = ScreenLook.Appear(panel);
        return order;
    }

    /// <summary>Colour of the word that asks the player to hold the finger down or to lift it: green while the player does so.</summary>
    public static Color ColorOf(bool toHold) => PlayerInput.AnyHeld == toHold ? DoneColor : Color.White;

    protected override void OnFirstFrame() => panel.HideImmediately();

    /// <summary>Must be called in each frame in which the player should hold the finger down or lift it.</summary>
    /// <param name="toHold">Whether the player should hold the finger down. False asks the player to lift it.</param>
    /// <param name="isNow">Whether the player should do it right now. If so, the word pulses until the player follows the prompt.</param>
    public void Tell(bool toHold, bool isNow)
    {
        var isDone = PlayerInput.AnyHeld == toHold;
        _done = isDone ? _done + Time.RealDelta : 0;
        if (_done > PraiseTime)
            return;
        text.LocalizedStringKey = toHold ? "hold" : "let_go";
        text.Color = ColorOf(toHold);
        text.Transform.LocalScale = new Vector3(
            isNow && !isDone ? PromptScale + PulseSize * MathF.Sin((float)Time.Now * PulseRate * MathF.Tau) : 1
        );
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
