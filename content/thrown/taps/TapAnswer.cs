using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>Tells at once how well a tap was timed: a large word, a sound, and stars around who was thrown.</summary>
internal sealed class TapAnswer : Component
{
    // Seconds
    private const float Shown = 0.8f;
    private const float Leaving = 0.1f;

    private const int Height = 128;

    private static readonly (string Key, Color Color, ClipType Sound)[] Words =
    [
        ("too_early", Palette.RailRed, ClipType.buttonInactive),
        ("too_late", Palette.RailRed, ClipType.buttonInactive),
        ("great", Color.Hex("6BFF7E"), ClipType.pickupCoin),
        ("perfect", ScreenLook.Sun, ClipType.upgrade),
    ];

    /// <summary>Metres.</summary>
    private const float Beyond = 1.2f;

    private static TapAnswer? _current;

    private UiText _word = null!;
    private ParticleSystem _stars = null!;
    private float _time = Shown;
    private float _size = 1;

    /// <summary>It is still to be read.</summary>
    public static bool IsShown => _current.OrNone() is { _time: < Shown };

    /// <param name="place">Where the stars belong.</param>
    public static void Put(SceneObject place)
    {
        var holder = Ui.Group(Ui.Canvas("Canvas-TapAnswer", order: 2), "Answer", Place.Top(0, 320, 980, 190).Around(0.5f, 0.5f));
        holder.Transform.LocalEuler = new Vector3(0, 0, 5);
        var answer = holder.Add<TapAnswer>();
        var word = ScreenLook.Text(holder, "Word", Place.Fill(), "", Height, outline: 17);
        word.Wrapping = WrapMode.NotAllowed;
        word.Enabled = false;
        answer._word = word;
        answer._stars = EffectLooks.Impact(new SceneObject("TapStars", place), Palette.Yellow, 1.5f);
    }

    public static void Say(TapTiming how)
    {
        if (_current.OrNone() is not { } answer)
            return;
        var (key, color, sound) = Words[(int)how];
        answer._word.Text = LocalizeString.GetLocalizeOrReplaceKey(key);
        answer._word.Color = color;
        answer._time = 0;
        answer._size = Math.Min(1, answer._word.Object.Rect.Width / answer._word.PreferredWidth);
        SfxManager.Instance?.PlaySound(sound);
        if (how < TapTiming.Great)
        {
            answer._size *= 0.7f;
            return;
        }
        if (RagdollController.Ins is not { } character)
            return;
        // Behind him: they are not to hide him as he sets out again.
        answer._stars.Transform.Position = Camera.Main is { } eye ? eye.Behind(character.position, Beyond) : character.position;
        answer._stars.Play();
    }

    /// <summary>The next tap counts: what was said about the last one would be taken for an answer to it.</summary>
    public static void End() => _current.OrNone()?._time = Shown;

    protected override void OnCreated() => _current = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(_current, this))
            _current = null;
    }

    protected override void FrameStep()
    {
        if (!_word.Enabled && _time >= Shown)
            return;
        _time += Time.RealDelta;
        _word.Enabled = _time < Shown && GameManager.inGameplay && RunTexts.HasRoom(RunText.Overlay);
        // Springs in.
        _word.Transform.LocalScale = new Vector3(
            _size * Maths.Clamp01((Shown - _time) / Leaving) * (1 + 0.6f * MathF.Exp(-10 * _time) * MathF.Cos(20 * _time))
        );
    }
}
