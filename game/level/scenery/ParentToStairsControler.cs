/*
 * Works in two phases, told apart by waitForGameplay. First, each frame of gameplay casts a ray
 * down from raycastPoint and parents this object to the first hit whose name contains StairsName.
 * After that, the end of gameplay or a touch by the car layer makes LetGo detach it.
 */
namespace Game;

/// <summary>Attaches this object to the escalator below it during a run, until the vehicle reaches the object.</summary>
public sealed class ParentToStairsControler : Component
{
    private const string StairsName = "schodki";

    public Transform? raycastPoint;

    private readonly List<RayHit> _hits = [];
    private bool waitForGameplay = true;

    protected override void FrameStep()
    {
        if (!waitForGameplay)
        {
            if (!GameManager.inGameplay)
                LetGo();
            return;
        }
        if (!GameManager.inGameplay || raycastPoint == null)
            return;
        Casts.RayAll(raycastPoint.Position, -Vector3.UnitY, _hits);
        foreach (var hit in _hits)
        {
            if (!hit.Collider.Object.Name.Contains(StairsName, StringComparison.Ordinal))
                continue;
            Transform.SetParent(hit.Collider.Transform);
            waitForGameplay = false;
            return;
        }
    }

    protected override void TriggerBegan(Collider other)
    {
        // Touches before attachment are ignored, and the Enabled check keeps a later touch from
        // detaching the object again after LetGo.
        if (!waitForGameplay && Enabled && other.Object.Layer == RearWheelDrive.CarLayerValue)
            LetGo();
    }

    private void LetGo()
    {
        Transform.SetParent(null);
        Enabled = false;
    }
}
