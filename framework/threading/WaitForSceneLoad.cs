namespace Palvane.Engine;

/// <summary>Loads a scene and waits for it.</summary>
public class WaitForSceneLoad(string scene, bool additive = false)
    : AsyncOperationWait(additive ? Scenes.LoadAdding(scene) : Scenes.Load(scene));
