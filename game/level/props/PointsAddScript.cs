/*
 * Awards one random score from pointsToAdd the first time something on the car layer touches this
 * object. Trigger and solid contacts both end in AddPoints, where the pointsAdded flag lets only
 * the first one through.
 */
namespace Game;

/// <summary>
/// Gives points when the vehicle first touches this object. Props don't need this component, because they give points themselves.
/// </summary>
public sealed class PointsAddScript : Component
{
    public PointsRange pointsToAdd = new(1000, 1501);

    private bool pointsAdded;

    protected override void OnFirstFrame()
    {
        // If either bound is zero or less, as in (0, 500), the flag is set in advance, so
        // AddPoints returns at once and no collider is tagged.
        if (pointsToAdd is not { X: > 0, Y: > 0 })
        {
            pointsAdded = true;
            return;
        }
        foreach (var collider in AllBelow<Collider>(inactive: true))
            collider.Object.Tag = HitTags.HitPointAdded;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Object.Layer == RearWheelDrive.CarLayerValue)
            AddPoints(other.Transform.Position);
    }

    protected override void ContactBegan(Contact contact)
    {
        if (contact.Other.Layer == RearWheelDrive.CarLayerValue)
            AddPoints(contact.Points.Length > 0 ? contact.Points[0].Position : contact.Other.Transform.Position);
    }

    private void AddPoints(Vector3 at)
    {
        if (pointsAdded)
            return;
        pointsAdded = true;
        PointsManager.Instance?.ShowHitNotification(at, pointsToAdd.Random(), true, Object);
    }
}
