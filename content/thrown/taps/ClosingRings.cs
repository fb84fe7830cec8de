namespace GameContent;

/// <summary>
/// A ring that closes in on a smaller one. Both are behind a character in the air, or around an object on the ground. When they meet, they
/// become one thick green ring, and a tap counts.
/// </summary>
internal sealed class ClosingRings : Component
{
    /// <summary>
    /// Each second, the outer ring shrinks by this fraction of the inner ring's size. It shrinks slowly, so that it fits into the frame
    /// from the start.
    /// </summary>
    private const float GrowthPerSecond = 0.24f;

    /// <summary>Distance between the character and the rings behind him, in metres.</summary>
    private const float BehindCharacter = 1.3f;

    /// <summary>How much larger the ring becomes for a moment when it turns green, as a fraction of its size.</summary>
    private const float PopSize = 0.2f;

    /// <summary>Fraction of the enlargement <see cref="PopSize"/> that is left after a second.</summary>
    private const float PopDecay = 0.0001f;

    private static readonly Color Green = Color.Hex("2BE84A");

    private SceneObject _fixedRing = null!;
    private SceneObject _closingRing = null!;
    private SceneObject _greenRing = null!;
    private float _pop;

    /// <summary>True if the rings have met, so that a tap counts.</summary>
    public bool IsNow => _greenRing.Active;

    /// <param name="radius">Radius of both rings when they meet, in metres.</param>
    public static ClosingRings Put(SceneBuilder s, SceneObject parent, float radius)
    {
        var rings = s.Object("Rings", parent).Add<ClosingRings>();
        rings._fixedRing = Ring("Ring", 0.07f, Palette.White, 0);
        rings._closingRing = Ring("Closing", 0.07f, Palette.ConeOrange, 0.05f);
        rings._greenRing = Ring("Now", 0.14f, Green, 0.1f);
        rings.Hide();
        return rings;

        SceneObject Ring(string name, float width, Color color, float above) =>
            s.Put(name, Descent.Ring(radius, width * radius, color.WithAlpha(0)), Paints.Shining, rings.Object, new Vector3(0, above, 0))
                .WithoutShadow();
    }

    /// <summary>
    /// Shows the rings behind a character. They move with him, because the place where he lands may be outside the frame.
    /// </summary>
    /// <param name="seconds">Time until the rings meet, in seconds.</param>
    public void ShowBehind(Vector3 at, float seconds, bool isNow)
    {
        Object.SetActive(true);
        if (Camera.Main is { } camera)
        {
            // Scales the rings so that they look as large as they would right beside the character.
            var toRings = at - camera.Transform.Position;
            var scale = 1 + BehindCharacter / Math.Max(toRings.Length(), 1);
            Transform.SetPose(camera.Transform.Position + toRings * scale, camera.Transform.Rotation * Maths.FromEuler(-90, 0, 0));
            Transform.LocalScale = new Vector3(scale);
        }
        Close(seconds, isNow);
    }

    /// <summary>Shows the rings around an object on the ground.</summary>
    /// <param name="seconds">Time until the rings meet, in seconds.</param>
    public void ShowOnGround(Vector3 at, float seconds, bool isNow)
    {
        Object.SetActive(true);
        Transform.Position = at;
        Close(seconds, isNow);
    }

    private void Close(float seconds, bool isNow)
    {
        if (isNow && !_greenRing.Active)
        {
            _pop = PopSize;
            TapAnswer.Hide();
            SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
        }
        _fixedRing.SetActive(!isNow);
        _closingRing.SetActive(!isNow);
        _greenRing.SetActive(isNow);
        _pop *= MathF.Pow(PopDecay, Time.RealDelta);
        _greenRing.Transform.LocalScale = Flat(1 + _pop);
        _closingRing.Transform.LocalScale = Flat(1 + Math.Max(seconds, 0) * GrowthPerSecond);
    }

    public void Hide()
    {
        _greenRing.SetActive(false);
        Object.SetActive(false);
    }

    private static Vector3 Flat(float size) => new(size, 1, size);
}
