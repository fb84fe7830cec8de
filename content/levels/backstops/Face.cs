namespace GameContent;

/// <summary>The side of a backstop that vehicles come to. Places are seen from below the target.</summary>
internal abstract class Face : Component
{
    /// <summary>Where it stands before anybody comes.</summary>
    public float front;

    /// <summary>Metres above the ground: whoever comes higher flies over it.</summary>
    public float top = float.PositiveInfinity;

    /// <summary>Whoever comes breaks through, and the target is seen above him.</summary>
    public virtual bool IsOpen => true;

    /// <summary>Where it now stands, so far to the right.</summary>
    public abstract float FrontAt(float x);

    /// <param name="nose">Of the vehicle.</param>
    /// <param name="stop">How far it will come.</param>
    public abstract void Meet(Vector3 nose, float speed, float stop);

    /// <summary>In every step of physics while he is in it.</summary>
    public virtual void Hold(Body guest)
    {
    }

    /// <summary>In every frame after that.</summary>
    public virtual void Press(Vector3 nose)
    {
    }
}
