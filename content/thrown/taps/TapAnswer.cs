using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>Tells at once how well a tap was timed: with a large word, a sound, and stars around the character.</summary>
internal sealed class TapAnswer : Component
{
    /// <summary>How long the word that rates a tap is shown, in seconds.</summary>
    private const float ShowTime = 0.8f;

    /// <summary>How long the word that rates a tap takes to shrink at the end, in seconds.</summary>
    private const float ShrinkTime = 0.1f;

    private const int FontSize = 128;

    private static readonly (string Key, Color Color, ClipType Sound)[] Words =
    [
        ("too_early", Palette.RailRed, ClipType.buttonInactive),
        ("too_late", Palette.RailRed, ClipType.buttonInactive),
        ("great", Color.Hex("6BFF7E"), ClipType.pickupCoin),
        ("perfect", ScreenLook.Sun, ClipType.upgrade),
    ];

    /// <summary>Distance between the character and the stars behind him, in metres.</summary>
    private const float StarDistance = 1.2f;

    private static TapAnswer? _current;

    private UiText _word = null!;
    private ParticleSystem _stars = null!;
    private float _time = ShowTime;
    private float _size = 1;

    /// <summary>True while the word that rates a tap is visible.</summary>
    public static bool IsShown => _current.OrNone() is { _time: < ShowTime };

    /// <param name="place">Parent of the stars that appear behind the character after a well-timed tap.</param>
    public static void Put(SceneObject place)
    {
        var holder = Ui.Group(Ui.Canvas("Canvas-TapAnswer", order: 2), "Answer", Place.Top(0, 320, 980, 190).Around(0.5f, 0.5f));
        holder.Transform.LocalEuler = new Vector3(0, 0, 5);
        var answer = holder.Add<TapAnswer>();
        var word = ScreenLook.Text(holder, "Word", Place.Fill(), "", FontSize, outline: 17);
        word.Wrapping = WrapMode.NotAllowed;
        word.Enabled = false;
        answer._word = word;
        answer._stars = EffectLooks.Impact(new SceneObject("TapStars", place), Palette.Yellow, 1.5f);
    }

    public static void Say(TapTiming timing)
    {
        if (_current.OrNone() is not { } answer)
            return;
        var (key, color, sound) = Words[(int)timing];
        answer._word.Text = LocalizeString.GetLocalizeOrReplaceKey(key);
        answer._word.Color = color;
        answer._time = 0;
        answer._size = Math.Min(1, answer._word.Object.Rect.Width / answer._word.PreferredWidth);
        SfxManager.Instance?.PlaySound(sound);
        if (timing < TapTiming.Great)
        {
            answer._size *= 0.7f;
            return;
        }
        if (RagdollController.Ins is not { } character)
            return;
        // The stars are behind the character, so that they don't hide him.
        answer._stars.Transform.Position = Camera.Main is { } camera ? camera.Behind(character.position, StarDistance) : character.position;
        answer._stars.Play();
    }

    /// <summary>Hides the word when the next tap is due. Otherwise it would look like the answer to that tap.</summary>
    public static void Hide() => _current.OrNone()?._time = ShowTime;

    protected override void OnCreated() => _current = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(_current, this))
            _current = null;
    }

    protected override void FrameStep()
    {
        if (!_word.Enabled && _time >= ShowTime)
            return;
        _time += Time.RealDelta;
        _word.Enabled = _time < ShowTime && GameManager.inGameplay && RunTexts.HasRoom(RunText.Overlay);
        // The word pops up larger than its final size and springs back.
        _word.Transform.LocalScale = new Vector3(
            _size * Maths.Clamp01((ShowTime - _time) / ShrinkTime) * (1 + 0.6f * MathF.Exp(-10 * _time) * MathF.Cos(20 * _time))
        );
    }
}
