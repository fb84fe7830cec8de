namespace GameContent;

/// <summary>
/// Two rings, one of which closes: behind a character in the air like a halo, or on the ground around a thing. When the rings meet,
/// both are one, large and green: a tap counts.
/// </summary>
internal sealed class ClosingRings : Component
{
    /// <summary>
    /// So much larger the outer one is for each second that is left. It is whole in the picture, from its first moment on.
    /// </summary>
    private const float Closing = 0.24f;

    /// <summary>Metres beyond him, as the eye sees him.</summary>
    private const float Beyond = 1.3f;

    /// <summary>Of the green one when it comes, and how much of that is left after a second.</summary>
    private const float Swell = 0.2f;
    private const float Calm = 0.0001f;

    private static readonly Color Green = Color.Hex("2BE84A");

    private SceneObject _still = null!;
    private SceneObject _closing = null!;
    private SceneObject _now = null!;
    private float _swell;

    /// <summary>They have met.</summary>
    public bool IsNow => _now.Active;

    /// <param name="radius">Metres, of both when they have met.</param>
    public static ClosingRings Put(SceneBuilder s, SceneObject parent, float radius)
    {
        var rings = s.Object("Rings", parent).Add<ClosingRings>();
        rings._still = Ring("Ring", 0.07f, Palette.White, 0);
        rings._closing = Ring("Closing", 0.07f, Palette.ConeOrange, 0.05f);
        rings._now = Ring("Now", 0.14f, Green, 0.1f);
        rings.Hide();
        return rings;

        SceneObject Ring(string name, float width, Color color, float above) =>
            s.Put(name, Descent.Ring(radius, width * radius, color.WithAlpha(0)), Paints.Shining, rings.Object, new Vector3(0, above, 0))
                .WithoutShadow();
    }

    /// <summary>They go along with him: where he comes down may be out of the picture.</summary>
    /// <param name="left">Seconds until they meet.</param>
    public void Show(Vector3 at, float left, bool isNow)
    {
        Object.SetActive(true);
        if (Camera.Main is { } eye)
        {
            // As large as they were beside him.
            var way = at - eye.Transform.Position;
            var farther = 1 + Beyond / Math.Max(way.Length(), 1);
            Transform.SetPose(eye.Transform.Position + way * farther, eye.Transform.Rotation * Maths.FromEuler(-90, 0, 0));
            Transform.LocalScale = new Vector3(farther);
        }
        Close(left, isNow);
    }

    /// <summary>The rings lie around a thing on the ground.</summary>
    /// <param name="left">Seconds until they meet.</param>
    public void Lie(Vector3 at, float left, bool isNow)
    {
        Object.SetActive(true);
        Transform.Position = at;
        Close(left, isNow);
    }

    private void Close(float left, bool isNow)
    {
        if (isNow && !_now.Active)
        {
            _swell = Swell;
            TapAnswer.End();
            SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
        }
        _still.SetActive(!isNow);
        _closing.SetActive(!isNow);
        _now.SetActive(isNow);
        _swell *= MathF.Pow(Calm, Time.RealDelta);
        _now.Transform.LocalScale = Flat(1 + _swell);
        _closing.Transform.LocalScale = Flat(1 + Math.Max(left, 0) * Closing);
    }

    public void Hide()
    {
        _now.SetActive(false);
        Object.SetActive(false);
    }

    private static Vector3 Flat(float size) => new(size, 1, size);
}
