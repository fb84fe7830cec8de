namespace Game;

/// <summary>A segment of the caterpillar.</summary>
public sealed class BonusCaterpillarTrigger : Component
{
    public int multiplier = 1;

    protected override void TriggerBegan(Collider other) => Touch(other.Body?.Object ?? other.Object);

    protected override void ContactBegan(Contact contact) => Touch(contact.Other);

    private void Touch(SceneObject other)
    {
        if (other.Layer == RearWheelDrive.CarLayerValue)
            BonusCaterpillarController.SetMultiplier(multiplier);
    }
}
