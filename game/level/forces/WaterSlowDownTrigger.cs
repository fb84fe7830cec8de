using Effects;

namespace Game;

/// <summary>Water that slows objects that fall into it.</summary>
public sealed class WaterSlowDownTrigger : Component
{
    private const int SplashesToSpare = 2;

    /// <summary>Slows vehicles too.</summary>
    public bool checkCarLayout;

    public bool usePartciles = true;

    /// <summary>Fraction of its speed that a body keeps when it falls in.</summary>
    public float velocityMultiplier = 0.25f;

    public float dragValue = 2;

    /// <summary>Fraction of its spin that a body keeps when it falls in.</summary>
    public float angularVelocityMultiplier = 0.5f;

    public float angularDragValue = 2;

    protected override void TriggerBegan(Collider other) => FellIn(other.Object, other.Body);

    protected override void ContactBegan(Contact contact) => FellIn(contact.Other, contact.OtherBody);

    private void FellIn(SceneObject other, Body? body)
    {
        var counts = other.Layer == RearWheelDrive.DefaultLayerValue || checkCarLayout && other.Layer == RearWheelDrive.CarLayerValue;
        if (!counts || body is not { UseGravity: true, Kinematic: false })
            return;
        body.Velocity *= velocityMultiplier;
        body.Drag = dragValue;
        body.Spin *= angularVelocityMultiplier;
        body.AngularDrag = angularDragValue;
        if (usePartciles && EffectMaker.Instance is { } effects && effects.CanShow(EffectTypeEnum.WaterSplash, SplashesToSpare))
            effects.Show(EffectTypeEnum.WaterSplash, body.Position);
    }
}
