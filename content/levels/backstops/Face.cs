namespace GameContent;

/// <summary>
/// The front of the obstacle below a target, which vehicles hit. All positions are relative to the point below the target.
/// </summary>
internal abstract class Face : Component
{
    /// <summary>Z coordinate of the obstacle's front before anything hits it.</summary>
    public float front;

    /// <summary>Height of the obstacle's front above the ground, in metres. Vehicles that are higher fly over it.</summary>
    public float top = float.PositiveInfinity;

    /// <summary>True if vehicles break through the obstacle's front. The camera can look through the hole.</summary>
    public virtual bool IsOpen => true;

    /// <summary>Current Z coordinate of the obstacle's front at this sideways position.</summary>
    public abstract float FrontAt(float x);

    /// <param name="nose">Position of the vehicle's nose.</param>
    /// <param name="stop">Z coordinate at which the vehicle's nose will stop.</param>
    public abstract void Meet(Vector3 nose, float speed, float stop);

    /// <summary>Called in every frame after a vehicle has hit the obstacle.</summary>
    public virtual void Press(Vector3 nose)
    {
    }
}
