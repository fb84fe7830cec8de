namespace Game;

/// <summary>Hides some parts of a prop when the level starts.</summary>
public sealed class TOITOIRagdoll : Component
{
    public List<SceneObject> disablePartsOfRigids = [];

    protected override void OnFirstFrame()
    {
        foreach (var part in disablePartsOfRigids)
            part.OrNone()?.SetActive(false);
    }
}
