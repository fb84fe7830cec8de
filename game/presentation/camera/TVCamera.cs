namespace Game;

/// <summary>A television view of the vehicle, either mounted on it or following it.</summary>
public sealed class TVCamera : Component
{
    public Transform trans = null!;
    public Camera cam = null!;

    /// <summary>How fast the camera moves to the vehicle.</summary>
    public float lerpSpeed = 12;

    /// <summary>Offset of the camera from the vehicle, relative to the vehicle's rotation.</summary>
    private Vector3 _lerpTargetDelta;

    private static Transform? Followed => CameraMove.Instance?.target.OrNone();

    public void SetCamera(bool lerp, Vector3 delta, float speed)
    {
        lerpSpeed = speed;
        cam.Enabled = true;
        Enabled = lerp;
        if (lerp)
        {
            trans.SetParent(null);
            _lerpTargetDelta = delta;
            trans.Rotation = Quaternion.Identity;
            return;
        }
        trans.SetParent(Followed);
        trans.LocalPosition = delta;
        trans.LocalRotation = Quaternion.Identity;
    }

    protected override void LateStep()
    {
        if (Followed is not { } vehicle)
            return;
        trans.Position = Maths.Lerp(trans.Position, vehicle.ToWorld(_lerpTargetDelta), lerpSpeed * Time.Delta);
        trans.LookAt(vehicle.Position);
    }
}
