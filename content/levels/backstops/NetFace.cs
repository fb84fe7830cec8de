namespace GameContent;

/// <summary>Panels that hang together. The one in the middle goes with the vehicle, and all of them swing back.</summary>
internal sealed class NetFace : Face
{
    /// <summary>Metres to each side that are drawn along.</summary>
    private const float Reach = 9;

    /// <summary>Metres a second at which the vehicle has stretched it as far as it can.</summary>
    private const float Tight = 2.5f;

    // It comes down from its masts with who hangs in it, so that the target is seen above him: metres, and how soon.
    private const float Low = 1.1f;
    private const float Over = 0.5f;
    private const float Fall = 14;

    private static readonly Vector3 Back = new(0, 1.5f, -9);

    // Of the swinging afterwards: metres, and how soon that is over.
    private const float Swing = 2;
    private const float Calm = 1.7f;
    private const float Rate = 11;

    public Transform[] panels = [];
    public float pitch;

    /// <summary>Before anybody comes.</summary>
    public float height;

    private Vector3 _nose;
    private float _stretch;
    private float? _height;
    private float _time;
    private bool _isTight;

    /// <summary>The eye stands before it, and sees who hangs in it.</summary>
    public override float FrontAt(float x)
    {
        var near = Maths.Clamp01(1.1f - Math.Abs(x - _nose.X) / Reach);
        // It hangs on the masts.
        return front + _stretch * near * Maths.Clamp01((Backstop.Width / 2 - Math.Abs(x)) / 4);
    }

    public override void Meet(Vector3 nose, float speed, float stop) => (_nose, _height) = (nose, height);

    public override void Hold(Body guest)
    {
        if (_isTight || guest.Velocity.Z > Tight)
            return;
        _isTight = true;
        guest.Velocity = Back;
        guest.Spin = guest.Spin * 0.2f;
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
    }

    public override void Press(Vector3 nose)
    {
        _nose = nose;
        _stretch = nose.Z - front;
        if (_isTight)
        {
            _time += Time.Delta;
            _stretch += MathF.Exp(-_time * Calm) * MathF.Sin(_time * Rate) * Swing;
        }
        // The blow is seen in slow motion, and by then it is to be down.
        if (_height is { } now)
            _height = Maths.Lerp(now, Maths.Clamp(nose.Y + Over, Low, now), Fall * Time.RealDelta);
        var part = (_height ?? height) / height;
        for (var i = 0; i < panels.Length; i++)
        {
            var x = (i - (panels.Length - 1) / 2f) * pitch;
            var from = FrontAt(x - pitch / 2);
            var to = FrontAt(x + pitch / 2);
            var panel = panels[i];
            panel.LocalPosition = new Vector3(x, 0, (from + to) / 2);
            panel.LocalEuler = new Vector3(0, -MathF.Atan2(to - from, pitch) * Maths.ToDegrees, 0);
            panel.LocalScale = new Vector3(MathF.Sqrt(1 + (to - from) * (to - from) / (pitch * pitch)), part, 1);
        }
    }
}
