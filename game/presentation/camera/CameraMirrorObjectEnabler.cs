namespace Game;

/// <summary>
/// Shows different objects in the normal and the mirrored view, for example two versions of a sign, so that its text is never reversed.
/// </summary>
public sealed class CameraMirrorObjectEnabler : Component
{
    public SceneObject?[] normalMirrorVerticallyObjects = [];
    public SceneObject?[] flippedMirrorVerticallyObjects = [];

    protected override void OnCreated()
    {
        RefreshObjects(CameraMirrorController.CameraMirrorVerticalEnabled);
        CameraMirrorController.CameraVerticallyMirrorEvent += RefreshObjects;
    }

    protected override void OnDestroyed() => CameraMirrorController.CameraVerticallyMirrorEvent -= RefreshObjects;

    public void RefreshObjects(bool verticalMirrorEnabled)
    {
        normalMirrorVerticallyObjects.SetActive(!verticalMirrorEnabled);
        flippedMirrorVerticallyObjects.SetActive(verticalMirrorEnabled);
    }
}
