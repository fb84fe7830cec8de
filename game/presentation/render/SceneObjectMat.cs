/*
 * Groups objects by material; copies of the struct share one list.
 */
namespace Game;

public readonly record struct SceneObjectMat(string matName, Material? mat, List<SceneObject> objects);
