namespace Game;

/// <summary>A prop that starts without some of its parts.</summary>
public sealed class TOITOIRagdoll : Component
{
    public List<SceneObject> disablePartsOfRigids = [];

    protected override void OnFirstFrame()
    {
        foreach (var part in disablePartsOfRigids)
            part.OrNone()?.SetActive(false);
    }
}
