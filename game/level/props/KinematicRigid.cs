namespace Game;

/// <summary>A prop that stands still until it is hit.</summary>
public class KinematicRigid : Component
{
    public void EnableRigid(Vector3 from, bool withRelated)
    {
    }
}
