namespace Game;

/// <summary>
/// Position and size of an upgrade button's labels. They depend on whether the button's controls are arranged symmetrically.
/// </summary>
public sealed class ButtonLabels : Component
{
    public Vector3 symmetricLocalPos;
    public Vector3 symmetricLocalScale = Vector3.One;
    public Vector3 asymmetricLocalPos;
    public Vector3 asymmetricLocalScale = Vector3.One;

    public void SetSymmetrical(bool symmetrical)
    {
        Transform.LocalPosition = symmetrical ? symmetricLocalPos : asymmetricLocalPos;
        Transform.LocalScale = symmetrical ? symmetricLocalScale : asymmetricLocalScale;
    }
}
