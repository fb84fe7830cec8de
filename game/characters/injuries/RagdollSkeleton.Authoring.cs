/*
 * Builds the visible bones of a character template. AddSkelleton removes the bones of an earlier
 * run, copies the skeleton model, flattens it with SplitSkeleton and then lets AddBone match each
 * ragdoll body to a mesh through bonesJoin. A matched mesh becomes a child of its body, which also
 * gets an InjuryScript pointing back here. FindBody looks up the skin mesh and its standard
 * materials, which ChangeMaterials swaps with the transparent ones. Missing matches and materials
 * are logged without ending the run, but a missing skeletonSource ends it.
 */
namespace Game;

// Attaches the bones of a skeleton model to the body parts of a ragdoll. Used while a character template is built.
public sealed partial class RagdollSkeleton
{
    /// <summary>A model with one mesh for each bone.</summary>
    public Transform? skeletonSource;

    /// <summary>The sign between two words in the names of the ragdoll's bodies.</summary>
    public char separator = '_';
    public List<BonesJoin> bonesJoin = [];

    /// <summary>The character's ragdoll, in T-pose.</summary>
    public SceneObject? tPoseGO;

    /// <summary>The bones that <see cref="AddSkelleton"/> has made.</summary>
    public List<SceneObject> bones = [];

    public void AddSkelleton()
    {
        DestroyBones();
        if (skeletonSource == null)
        {
            EngineLog.Error("NO SkeletonSource!!!", this);
            return;
        }
        ragdollController = Get<RagdollController>();
        tPoseGO = ragdollController.OrNone()?.ragdollObject;
        // Cleared so that FindBody searches the current ragdoll instead of keeping the mesh of an
        // earlier one.
        bodyMesh = null;
        FindBody();
        var models = SplitSkeleton(Copy(skeletonSource));
        if (tPoseGO != null)
            foreach (var body in tPoseGO.AllBelow<Body>(inactive: true))
                AddBone(body, models);
        ReportMissing(bodyStandardMaterial, "bodyStandardMaterial");
        ReportMissing(bodyTransparentMaterial, "bodyTransparentMaterial");
        ReportMissing(bodyMesh, "bodyMesh");
        ApplyRagdollSkeletonScript();
    }

    private void DestroyBones()
    {
        foreach (var bone in bones)
            Destroy(bone);
        bones = [];
    }

    private void ReportMissing(EngineObject? item, string name)
    {
        if (item == null)
            EngineLog.Error(name + " is missing in RagdolSkeleton!!!", this);
    }

    private void FindBody()
    {
        if (bodyMesh == null && tPoseGO != null)
            bodyMesh = tPoseGO.Below<SkinnedMeshRenderer>(inactive: true);
        if (bodyMesh == null)
            return;
        // Materials that are already set are kept, so a body that currently shows its transparent
        // material does not overwrite them.
        if (bodyStandardMaterial == null)
            bodyStandardMaterial = bodyMesh.SharedMaterial;
        if (replace2Materials && bodyStandardMaterial2 == null && bodyMesh.SharedMaterials is { Length: > 1 } slots)
            bodyStandardMaterial2 = slots[1];
    }

    /// <summary>Puts all bones directly below the root, so that each can be attached to its own body of the ragdoll.</summary>
    private static List<MeshRenderer> SplitSkeleton(Transform root)
    {
        var models = root.AllBelow<MeshRenderer>(inactive: true);
        foreach (var model in models)
        {
            var item = model.Object;
            MarkAsEffect(item);
            // The root cannot become its own child. Models with one of the two name parts stay
            // below their parent, so they move along when AddBone attaches that parent to a body.
            if (
                item.Transform == root
                || item.Name.Contains("dlon", StringComparison.Ordinal)
                || item.Name.Contains("stopa", StringComparison.Ordinal)
            )
                continue;
            item.Transform.SetParent(root);
            if (item.Name.Contains("przedramie", StringComparison.Ordinal))
                item.Transform.SetAsLastSibling();
            else
                item.Transform.SetAsFirstSibling();
        }
        return models;
    }

    private static void MarkAsEffect(SceneObject item)
    {
        // The check keeps the mark from being added twice, since AddBone marks bones that
        // SplitSkeleton has already marked.
        if (!item.Name.Contains(RagdollController.EffectMark, StringComparison.Ordinal))
            item.Name += " " + RagdollController.EffectMark;
    }

    private void AddBone(Body body, List<MeshRenderer> models)
    {
        if (JoinOf(body.Name) is not { } join)
        {
            EngineLog.Error("No bJoin: " + body.Name, this);
            return;
        }
        if (FindModel(models, join.skeletonBoneName.ToLowerInvariant()) is not { } model)
        {
            EngineLog.Error("Bone is missing in object: " + body.Name + "!!!", this);
            return;
        }
        var bone = model.Object;
        bone.Name = bone.Name.Replace("(Clone)", "", StringComparison.Ordinal);
        bones.Add(bone);
        MarkAsEffect(bone);
        bone.Transform.SetParent(body.Transform);
        bone.Transform.SetAsFirstSibling();
        // An InjuryScript that is already on the body is reused, so that one hit is not handled by
        // several of them.
        var injury = body.Get<InjuryScript>() ?? body.Object.Add<InjuryScript>();
        injury.ragdollSkeleton = this;
        injury.boneMesh = model;
        // The comparison is case-sensitive and uses the name of the bone, not of the body. Other
        // bones keep the probability they have, which is 1 for a new component.
        if (bone.Name.Contains("miednica", StringComparison.Ordinal) || bone.Name.Contains("klata", StringComparison.Ordinal))
            injury.probability = 0.5f;
    }

    /// <summary>Finds the bone that belongs to a body with this name. If several match, the last one counts.</summary>
    private BonesJoin? JoinOf(string bodyName)
    {
        BonesJoin? found = null;
        // The order of the loops sets the priority: a later word of the body name beats an earlier
        // one, and within a word a later entry of bonesJoin wins. With the separator _, arm_left
        // is tested as arm, then left, so a match for left replaces one for arm.
        foreach (var part in bodyName.ToLowerInvariant().Split(char.ToLowerInvariant(separator)))
            foreach (var join in bonesJoin)
                foreach (var name in join.ragdollBoneNames)
                    if (part.Contains(name.ToLowerInvariant(), StringComparison.Ordinal))
                        found = join;
        return found;
    }

    private MeshRenderer? FindModel(List<MeshRenderer> models, string boneName)
    {
        foreach (var model in models)
        {
            var name = model.Name.ToLowerInvariant();
            // A short word also fits longer names, as ramie fits przedramie, so the order of the
            // list decides.
            var fits = name.Contains(boneName, StringComparison.Ordinal);
            EngineLog.Error($"{name}   {boneName}    {fits}", this);
            if (fits)
                return model;
        }
        return null;
    }

    /// <summary>Assigns every bone below the ragdoll to this skeleton.</summary>
    public void ApplyRagdollSkeletonScript()
    {
        if (tPoseGO == null)
            return;
        foreach (var injury in tPoseGO.AllBelow<InjuryScript>(inactive: true))
            injury.ragdollSkeleton = this;
    }

    public void RemoveSkeleton()
    {
        // The InjuryScript components stay on the bodies, and a later AddSkelleton reuses them.
        DestroyBones();
        ragdollController = Get<RagdollController>();
    }

    public void Clear()
    {
        // Only drops references and destroys nothing, so RemoveSkeleton has to run first if the
        // bones should go as well.
        tPoseGO = null;
        bodyStandardMaterial = bodyStandardMaterial2 = bodyTransparentMaterial = bodyTransparentMateria2 = null;
        bodyMesh = null;
        skeletonSource = null;
        bones = [];
    }

    /// <summary>Switches the character's body between its normal and its transparent materials.</summary>
    public void ChangeMaterials()
    {
        FindBody();
        if (bodyMesh == null)
            return;
        // Any material other than the standard one leads back to the standard one.
        bodyMesh.SharedMaterial = bodyMesh.SharedMaterial == bodyStandardMaterial ? bodyTransparentMaterial : bodyStandardMaterial;
        if (replace2Materials && bodyMesh.SharedMaterials is { Length: > 1 } slots)
            SetSecondMaterial(bodyMesh, slots[1] == bodyStandardMaterial2 ? bodyTransparentMateria2 : bodyStandardMaterial2);
    }
}
