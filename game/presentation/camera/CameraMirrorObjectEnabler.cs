namespace Game;

/// <summary>Shows other objects in the mirrored view, for example signs whose text would be reversed.</summary>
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
