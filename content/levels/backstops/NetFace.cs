namespace GameContent;

/// <summary>
/// The panels of a safety net. The panel that is hit moves with the vehicle and pulls its neighbours along, and then all of them
/// swing back.
/// </summary>
internal sealed class NetFace : Face
{
    /// <summary>When a panel of the net is hit, it pulls along other panels up to this far beside it, in metres.</summary>
    private const float PullReach = 9;

    /// <summary>The net swings back when the vehicle in it has covered this share of its stopping distance.</summary>
    private const float TautAt = 0.95f;

    /// <summary>
    /// The net never sinks below this height, in metres. It sinks together with the vehicle that is caught in it, so that the target
    /// stays visible above.
    /// </summary>
    private const float MinHeight = 1.1f;

    /// <summary>Height of the net's upper edge above the vehicle that is caught in it, in metres.</summary>
    private const float HeightAboveVehicle = 0.5f;

    /// <summary>How fast the net sinks, in metres per second for each metre that is left.</summary>
    private const float SinkRate = 14;

    /// <summary>How far the net swings after it has caught a vehicle, in metres.</summary>
    private const float SwingDistance = 2;

    /// <summary>How fast the swinging of the net fades, as a multiple of the current swing per second.</summary>
    private const float SwingDecay = 1.7f;

    /// <summary>Speed of the swinging of the net, in radians per second.</summary>
    private const float SwingFrequency = 11;

    public Transform[] panels = [];
    public float panelWidth;

    /// <summary>Height of the net before anything hits it, in metres.</summary>
    public float height;

    private Vector3 _nose;
    private float _stretch;
    private float? _height;
    private float _time;
    private float _tautFrom = float.PositiveInfinity;
    private bool _isTaut;

    /// <summary>Current Z coordinate of the net at this sideways position. The net is stretched farthest near the vehicle.</summary>
    public override float FrontAt(float x)
    {
        var near = Maths.Clamp01(1.1f - Math.Abs(x - _nose.X) / PullReach);
        // The net moves less toward its ends, where it is tied to the masts.
        return front + _stretch * near * Maths.Clamp01((Backstop.Width / 2 - Math.Abs(x)) / 4);
    }

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        _nose = nose;
        _height = height;
        _tautFrom = Maths.Lerp(nose.Z, stop, TautAt);
    }

    public override void Press(Vector3 nose)
    {
        _nose = nose;
        _stretch = nose.Z - front;
        if (!_isTaut && nose.Z > _tautFrom)
        {
            _isTaut = true;
            SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        }
        if (_isTaut)
        {
            _time += Time.Delta;
            _stretch += MathF.Exp(-_time * SwingDecay) * MathF.Sin(_time * SwingFrequency) * SwingDistance;
        }
        // The net sinks in real time, because the hit is shown in slow motion and the net has to be down when the slow motion ends.
        if (_height is { } now)
            _height = Maths.Lerp(now, Maths.Clamp(nose.Y + HeightAboveVehicle, MinHeight, now), SinkRate * Time.RealDelta);
        var part = (_height ?? height) / height;
        for (var i = 0; i < panels.Length; i++)
        {
            var x = (i - (panels.Length - 1) / 2f) * panelWidth;
            var from = FrontAt(x - panelWidth / 2);
            var to = FrontAt(x + panelWidth / 2);
            var panel = panels[i];
            panel.LocalPosition = new Vector3(x, 0, (from + to) / 2);
            panel.LocalEuler = new Vector3(0, -MathF.Atan2(to - from, panelWidth) * Maths.ToDegrees, 0);
            panel.LocalScale = new Vector3(MathF.Sqrt(1 + (to - from) * (to - from) / (panelWidth * panelWidth)), part, 1);
        }
    }
}
