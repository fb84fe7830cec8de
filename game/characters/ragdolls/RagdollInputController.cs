namespace Game;

/// <summary>Bends this limb for a moment when the player holds the screen.</summary>
public sealed class RagdollInputController : Component
{
    /// <summary>Rotation of the limb while it is bent, in degrees.</summary>
    public Vector3 inputTargetRotation;

    /// <summary>Seconds for which the limb stays bent.</summary>
    public float animDurationTime = 0.75f;

    /// <summary>How fast the limb bends.</summary>
    public float lerpSpeedFactor = 14;

    private Body? rigid;
    private CharacterJoint? joint;
    private Interpolation _interpolation;
    private Quaternion targetRotation;
    private float animTimeCursor;
    private bool _wasHeld;

    protected override void OnCreated()
    {
        rigid = Get<Body>();
        joint = Get<CharacterJoint>();
        _interpolation = rigid.OrNone()?.Interpolation ?? Interpolation.None;
        targetRotation = Maths.FromEuler(inputTargetRotation);
    }

    protected override void PhysicsStep()
    {
        if (!GameManager.inGameplay)
            return;
        // Compare the finger with its state in the previous physics step, not in the previous frame. Some frames have no physics step, and
        // a press in such a frame would be missed.
        var held = PlayerInput.PointerHeld;
        if (held != _wasHeld)
        {
            _wasHeld = held;
            if (held)
                animTimeCursor = 0;
            SetLoose(!held);
        }
        if (!held || animTimeCursor >= animDurationTime)
            return;
        animTimeCursor += Time.Step;
        if (animTimeCursor <= animDurationTime)
        {
            Transform.LocalRotation = Maths.Lerp(Transform.LocalRotation, targetRotation, Time.Step * lerpSpeedFactor);
            return;
        }
        animTimeCursor = animDurationTime;
        SetLoose(true);
    }

    private void SetLoose(bool loose)
    {
        rigid.OrNone()?.Interpolation = loose ? _interpolation : Interpolation.None;
        joint.OrNone()?.Projection = loose;
    }
}
