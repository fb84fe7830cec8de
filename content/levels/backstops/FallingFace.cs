namespace GameContent;

/// <summary>The front that is hit goes along with the vehicle, and falls over it: its gate is just where the vehicle stands.</summary>
internal sealed class FallingFace : Face
{
    /// <summary>Metres from a vehicle's nose to the foot of a front whose gate would lie around it.</summary>
    private const float FootBehind = 2 + PileThings.GateTop / 2;

    /// <summary>How soon its gate is right around the vehicle.</summary>
    private const float Slide = 9;

    /// <summary>Seconds after the blow.</summary>
    private const float Stands = 0.2f;

    // Of the fall, in degrees.
    private const float Begin = 100;
    private const float Growth = 5;
    private const float Rebound = 0.22f;

    public Transform[] fronts = [];
    public ParticleSystem paper = null!;
    public ParticleSystem dust = null!;

    private Transform? _hit;
    private float _time;
    private float _angle;
    private float _rate;

    /// <summary>It falls away from the eye.</summary>
    public override float FrontAt(float x) => front;

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        foreach (var one in fronts)
            if (_hit == null || Math.Abs(one.LocalPosition.X - nose.X) < Math.Abs(_hit.LocalPosition.X - nose.X))
                _hit = one;
        _hit!.Child(0).Object.SetActive(false);
        paper.Transform.LocalPosition = nose + Vector3.UnitY;
        paper.Emit(150);
    }

    public override void Press(Vector3 nose)
    {
        if (_hit == null)
            return;
        var place = _hit.LocalPosition;
        _hit.LocalPosition = new Vector3(Maths.Lerp(place.X, nose.X, Slide * Time.Delta), 0, Math.Max(place.Z, nose.Z - FootBehind));
        _time += Time.Delta;
        // A recorder stands where it would fall through the picture.
        if (_time < Stands || SlowMotionCamera.Instance is { Eye: not null })
            return;
        // Its fall is to be seen, wherever the eye is.
        _hit.Get<ClearView>()!.Enabled = false;
        _hit.Get<Renderer>()!.Enabled = true;
        _rate = _rate == 0 ? Begin : _rate + Growth * Math.Max(_angle, Begin) * Time.Delta;
        _angle += _rate * Time.Delta;
        if (_angle > 90)
        {
            if (_rate > Begin)
                Land(nose);
            (_angle, _rate) = (90, -_rate * Rebound);
        }
        _hit.LocalEuler = new Vector3(_angle, 0, 0);
    }

    private void Land(Vector3 nose)
    {
        dust.Transform.LocalPosition = nose - new Vector3(0, 0, 2);
        dust.Play();
        SfxManager.Instance?.PlaySound(ClipType.wallCement);
    }
}
