namespace GameContent;

/// <summary>Goes in where it is pressed, and takes what is beside along.</summary>
internal sealed class PadFace : Face
{
    /// <summary>A pad takes its neighbours with it: the eye stands before them.</summary>
    private const float Reach = 11;

    private const float Return = 1.2f;

    public Transform[] pads = [];
    public ParticleSystem[] stuffing = [];

    /// <summary>Of the pads, before they are hit.</summary>
    public ClearView view = null!;

    private Vector3 _nose;

    public override bool IsOpen => false;

    public override float FrontAt(float x) => Math.Max(front, Maths.Lerp(front, _nose.Z, 2.2f - Math.Abs(x - _nose.X) / Reach));

    protected override void OnFirstFrame() => _nose.Z = front;

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        // The eye is beside him now: each pad is to be seen.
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
            // What lags behind would hide who presses it.
            pad.LocalPosition = place with { Z = Math.Max(wanted, Maths.Lerp(place.Z, wanted, Return * Time.Delta)) };
        }
    }
}
