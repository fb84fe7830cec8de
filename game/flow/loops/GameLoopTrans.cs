namespace Game;

/// <summary>
/// An object, and the position, rotation and scale that it gets when the player has completed all levels and plays them again.
/// </summary>
public sealed class GameLoopTrans
{
    public Transform? trans;
    public Vector3 posForLoop;

    /// <summary>Local rotation of the object when the player plays the levels again, in degrees.</summary>
    public Vector3 rotForLoop;

    public Vector3 scaleForLoop = Vector3.One;

    public void Apply()
    {
        if (trans == null)
            return;
        trans.LocalPosition = posForLoop;
        trans.LocalEuler = rotForLoop;
        trans.LocalScale = scaleForLoop;
    }

    /// <summary>
    /// Stores the object's current position, rotation and scale here if no other values have been set. For level builders.
    /// </summary>
    public void TakePose()
    {
        var untouched = scaleForLoop == Vector3.One || posForLoop == default && rotForLoop == default && scaleForLoop == default;
        if (trans == null || !untouched)
            return;
        posForLoop = trans.LocalPosition;
        rotForLoop = trans.Euler;
        scaleForLoop = trans.LocalScale;
    }
}
