namespace Game;

/// <summary>One segment of the caterpillar at the end of a bonus level. It has its own multiplier for the player's coins.</summary>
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
