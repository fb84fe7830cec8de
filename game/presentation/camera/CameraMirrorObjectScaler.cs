/*
 * Flips each listed object along its own X axis while the image is mirrored, so that the two flips
 * cancel out, by switching between two sets of scales recorded at creation.
 */
namespace Game;

/// <summary>Flips objects that must look the same in the mirrored view.</summary>
public sealed class CameraMirrorObjectScaler : Component
{
    public Transform[] mirrorVerticallyObjects = [];

    private Vector3[] _defaultScale = [];
    private Vector3[] _verticalScale = [];

    protected override void OnCreated()
    {
        _defaultScale = Array.ConvertAll(mirrorVerticallyObjects, static item => item.LocalScale);
        _verticalScale = Array.ConvertAll(_defaultScale, static scale => scale with { X = -scale.X });
        RefreshObjects(CameraMirrorController.CameraMirrorVerticalEnabled);
        CameraMirrorController.CameraVerticallyMirrorEvent += RefreshObjects;
    }

    protected override void OnDestroyed() => CameraMirrorController.CameraVerticallyMirrorEvent -= RefreshObjects;

    public void RefreshObjects(bool verticalMirrorEnabled)
    {
        var scales = verticalMirrorEnabled ? _verticalScale : _defaultScale;
        // The index ties each object to its recorded scales, so the list must keep its order and
        // not grow after creation.
        for (var i = 0; i < mirrorVerticallyObjects.Length; i++)
            mirrorVerticallyObjects[i].OrNone()?.LocalScale = scales[i];
    }
}
