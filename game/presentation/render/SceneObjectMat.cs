namespace Game;

/// <summary>A material and the objects that use it.</summary>
public readonly record struct SceneObjectMat(string matName, Material? mat, List<SceneObject> objects);
