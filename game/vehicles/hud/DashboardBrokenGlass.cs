/*
 * Gives the crack a random place, size and angle and only then switches it on; DashboardController
 * calls this when it handles the crash.
 */
namespace Game;

/// <summary>A random crack in the cockpit's glass.</summary>
public sealed class DashboardBrokenGlass : Component
{
    public Transform? brokenGlassTrans;
    public Vector3 maxRandomOffset;
    public float maxRandomScale;

    /// <summary>Maximum random rotation of the cracked glass, in degrees.</summary>
    public float maxRandomRotation;

    public void Show()
    {
        if (brokenGlassTrans == null)
            return;
        // Replaces the local position, so the offset counts from the parent's origin: a maximum of
        // 3 gives -3 to 3.
        brokenGlassTrans.LocalPosition = new Vector3(Offset(maxRandomOffset.X), Offset(maxRandomOffset.Y), Offset(maxRandomOffset.Z));
        // One factor serves all three axes, which keeps the proportions.
        brokenGlassTrans.LocalScale = new Vector3(Chance.Range(1f, maxRandomScale));
        // Unlike position and scale, this is set in world space.
        brokenGlassTrans.Rotation = Maths.FromEuler(0, 0, Chance.Range(0f, maxRandomRotation));
        brokenGlassTrans.Object.SetActive(true);
    }

    private static float Offset(float max) => Chance.Range(-max, max);
}
