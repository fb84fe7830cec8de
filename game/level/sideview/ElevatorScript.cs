/*
 * Passes the platform's upward speed on to the car while a chosen car collider is inside the
 * trigger. TriggerBegan2D stores that collider and enables the component, and FrameStep measures
 * the platform's rise since the previous frame. The exit of the same collider, or
 * ForceDisableTrigger, ends the ride.
 */
namespace Game;

/// <summary>Lifts the side-view car with a platform.</summary>
public sealed class ElevatorScript : Component
{
    private const float ShareOfSpeed = 0.875f;

    /// <summary>The platform that moves.</summary>
    public Transform? targetTransPosY;

    private Collider2D? coll2D;

    /// <summary>The part of the car that touched the platform.</summary>
    private Collider2D? carCollider;

    private Vector3 targetVec;
    private bool isForceDisabled;

    protected override void OnCreated() => coll2D = Get<Collider2D>();

    /// <summary>
    /// Stays enabled if the car entered before the first frame; otherwise FrameStep rests until it
    /// does.
    /// </summary>
    protected override void OnFirstFrame() => Enabled = carCollider != null;

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (isForceDisabled || carCollider != null)
            return;
        if (other.Object.Layer != SideViewLayers.Car || other.Above<CarController>() is null)
        {
            PhysicsWorld2D.Ignore(coll2D, other);
            return;
        }
        carCollider = other;
        // Starting height for the first speed measurement; an outdated one would give the car a
        // sudden jolt.
        targetVec = targetTransPosY.OrNone()?.Position ?? Vector3.Zero;
        Enabled = true;
    }

    protected override void TriggerEnded2D(Collider2D other)
    {
        if (!isForceDisabled && ReferenceEquals(other, carCollider))
            StepOff();
    }

    private void StepOff()
    {
        carCollider = null;
        Enabled = false;
    }

    protected override void FrameStep()
    {
        // A frame of zero length would cause a division by zero below.
        if (targetTransPosY == null || Time.Delta <= 0)
            return;
        var speed = (targetTransPosY.Position.Y - targetVec.Y) / Time.Delta;
        targetVec = targetTransPosY.Position;
        // A rise of 0.1 in 0.02 seconds is a speed of 5 and sets the car's Y velocity to 4.375.
        // When the platform rests or sinks, the car's velocity is left alone.
        if (speed > 0)
            CarController.Velocity = CarController.Velocity with { Y = speed * ShareOfSpeed };
    }

    public void ForceDisableTrigger()
    {
        isForceDisabled = true;
        StepOff();
    }
}
