/*
 * Show moves the single flag to the given place and plays its sound, sparkles and animation.
 */
namespace Game;

/// <summary>The flag that is planted where a run ended.</summary>
public sealed class FlagMarker : BehaviourSingleton<FlagMarker>
{
    private const int Sparkles = 50;

    public ClipPlayer? anim;
    public ParticleSystem? particles;
    public BoxCollider? boxCollider;
    public Body? rigidbody;

    public void Show(Vector3 pos, Transform? parent)
    {
        SfxManager.Instance?.PlaySound(ClipType.flag);
        particles.OrNone()?.Emit(Sparkles);
        Transform.Position = pos;
        // Takes only the camera's yaw, so the flag stands upright even if the camera is tilted.
        Transform.Rotation = Maths.FromEuler(0, CameraMove.Instance?.Transform.Euler.Y ?? 0, 0);
        Transform.SetParent(parent);
        anim.OrNone()?.Play();
        boxCollider.OrNone()?.IsTrigger = false;
        // The flag is solid now, but kinematic, so collisions and gravity don't move it.
        rigidbody.OrNone()?.Kinematic = true;
    }
}
