namespace Game;

/// <summary>Reports what touches a railcar. Belongs on the railcar's mesh.</summary>
public sealed class TrainCollisionListener : Component
{
    // Seconds after the start during which contacts are ignored, because objects touch each other while the scene settles.
    private const float QuietTime = 1;

    public TrainKinematicRigid? myTrainKinematicRigid;

    public TrainContainer? myTrainContainer { get; private set; }

    protected override void OnFirstFrame() => myTrainContainer = Above<TrainContainer>();

    protected override void ContactBegan(Contact contact) => PassOn(contact.OtherCollider);

    protected override void TriggerBegan(Collider other) => PassOn(other);

    private void PassOn(Collider other)
    {
        if (Time.SinceLoad >= QuietTime)
            myTrainKinematicRigid.OrNone()?.Touched(other);
    }
}
