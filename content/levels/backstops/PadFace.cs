namespace GameContent;

/// <summary>A row of soft pads. The pad that is hit gives way and takes its neighbours along.</summary>
internal sealed class PadFace : Face
{
    /// <summary>
    /// Pads up to this far beside the one that is hit also give way, in metres. The distance is large, so that no pads are left between the
    /// camera and the vehicle.
    /// </summary>
    private const float PressReach = 11;

    private const float ReturnRate = 1.2f;

    public Transform[] pads = [];
    public ParticleSystem[] stuffing = [];

    /// <summary>Hides pads that block the view, until the pads are hit.</summary>
    public ClearView view = null!;

    private Vector3 _nose;

    public override bool IsOpen => false;

    public override float FrontAt(float x) => Math.Max(front, Maths.Lerp(front, _nose.Z, 2.2f - Math.Abs(x - _nose.X) / PressReach));

    protected override void OnFirstFrame() => _nose.Z = front;

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        // The camera is beside the vehicle now, so show every pad.
        view.near = 0;
        view.room = 0;
        foreach (var cloud in stuffing)
        {
            cloud.Transform.LocalPosition = nose + Vector3.UnitY;
            cloud.Play();
        }
    }

    public override void Press(Vector3 nose)
    {
        _nose = nose;
        foreach (var pad in pads)
        {
            var place = pad.LocalPosition;
            var wanted = FrontAt(place.X);
            // A pad must not lag behind the vehicle's nose. Otherwise the pad would hide the vehicle.
            pad.LocalPosition = place with { Z = Math.Max(wanted, Maths.Lerp(place.Z, wanted, ReturnRate * Time.Delta)) };
        }
    }
}
