/*
 * Collects the bodies below wallParent in the first frame, then makes them non-kinematic when an
 * object with AffectOnKinematicRigids enters, so that physics takes them over.
 */
namespace Game;

/// <summary>A room whose walls fall when a thrown character or prop enters.</summary>
public sealed class RoomController : Component
{
    public Transform? wallParent;
    public SceneObject?[] enableObjects = [];
    public RoomController?[] disableRooms = [];

    private List<Body> wallRigids = [];

    protected override void OnFirstFrame()
    {
        if (wallParent != null)
            wallRigids = wallParent.AllBelow<Body>();
        // Entry is noticed through TriggerBegan, so the collider has to be a trigger whatever the
        // scene stores.
        if (Get<Collider>() is { } volume)
            volume.IsTrigger = true;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Get<AffectOnKinematicRigids>() is null)
            return;
        foreach (var wall in wallRigids)
            wall.OrNone()?.Kinematic = false;
        enableObjects.SetActive(true);
        foreach (var room in disableRooms)
            room.OrNone()?.Enabled = false;
    }
}
