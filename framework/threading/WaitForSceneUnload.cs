namespace Palvane.Engine;

/// <summary>Unloads a scene and waits until it is gone.</summary>
public class WaitForSceneUnload(string scene) : AsyncOperationWait(Scenes.Unload(scene))
{
    public WaitForSceneUnload(Scene scene)
        : this(scene.Name)
    {
    }
}
