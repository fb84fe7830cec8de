namespace Game;

/// <summary>An object and its local pose on later passes.</summary>
public sealed class GameLoopTrans
{
    public Transform? trans;
    public Vector3 posForLoop;

    /// <summary>Degrees.</summary>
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

    /// <summary>For level builders: an untouched entry begins with the pose in which the object stands.</summary>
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
