/*
 * Copies a scene object with its whole subtree, or a single data asset. Copy works in two passes:
 * MakeTree builds bare objects and links each original to its copy through Twin, then CopySettings
 * fills in the components while a CopyMap follows those links. The links sit on the originals, so
 * they are removed before the copy is named, posed, attached and, unless it is under construction,
 * placed in the running scene.
 */
namespace Stage;

internal static class Copier
{
    public static T Copy<T>(T original, Transform? parent, (Vector3 Position, Quaternion Rotation)? pose) where T : EngineObject
    {
        if (original == null)
            return null!;
        // A component stands for its whole object: the tree of its owner is copied, and the caller
        // gets the counterpart of that component.
        var source = original switch
        {
            SceneObject tree => tree,
            Component part => part.Owner,
            _ => null,
        };
        if (source is null)
            return (T)CopyAsset(original);
        var map = new CopyMap();
        parent = parent.OrNone();
        SceneObject root;
        T copy;
        try
        {
            root = MakeTree(source);
            CopySettings(source, map);
            copy = map.Of(original)!;
        }
        finally
        {
            // Also needed after an exception: a leftover Twin would make a later copy of another
            // tree refer to this copy instead of the original.
            ForgetTwins(source);
        }
        root.Name = source.Name + "(Clone)";
        if (pose is { } at)
        {
            root.Transform.LocalPosition = at.Position;
            root.Transform.LocalRotation = at.Rotation;
        }
        // A parent decides if there is one: under a live parent, the copy is live even while a
        // builder runs.
        var construction = parent?.Owner.UnderConstruction ?? Construction.Running;
        MarkConstruction(root, construction);
        if (parent is not null)
            root.Transform.Attach(parent);
        else if (construction)
            Construction.AddRoot(root);
        else
            Scenes.Active.AddRoot(root);
        if (!construction)
            Lifecycle.Place(root);
        return copy;
    }

    private static void ForgetTwins(SceneObject original)
    {
        original.Twin = null;
        for (var i = 0; i < original.PartCount; i++)
            original.Parts[i].Twin = null;
        var children = original.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            ForgetTwins(children[i].Owner);
    }

    private static EngineObject CopyAsset(EngineObject asset)
    {
        if (asset is not DataAsset data)
            throw new ArgumentException($"{asset.GetType().Name} cannot be copied.", nameof(asset));
        var copy = DataAsset.Create(data.GetType());
        copy.Name = data.Name;
        new CopyMap().CopyFields(data, copy);
        return copy;
    }

    private static SceneObject MakeTree(SceneObject original)
    {
        var copy = new SceneObject(original.Name, (Transform)original.Transform.TypeInfo.Make())
        {
            Tag = original.Tag,
            Layer = original.Layer,
        };
        copy.SetActiveSilently(original.ActiveSelf);
        original.Twin = copy;
        original.Transform.Twin = copy.Transform;
        // The transform was made with the object and linked above, so the other parts start at 1.
        for (var i = 1; i < original.PartCount; i++)
        {
            var part = original.Parts[i];
            var made = part.TypeInfo.Make();
            copy.Append(made);
            part.Twin = made;
        }
        var children = original.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            MakeTree(children[i].Owner).Transform.Attach(copy.Transform);
        return copy;
    }

    /// <summary>
    /// Runs only when the whole tree has its twins, because a component may refer to an object that
    /// comes later in the tree.
    /// </summary>
    private static void CopySettings(SceneObject original, CopyMap map)
    {
        for (var i = 0; i < original.PartCount; i++)
        {
            var part = original.Parts[i];
            map.Of(part)!.CopySettings(part, map);
        }
        var children = original.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            CopySettings(children[i].Owner, map);
    }

    private static void MarkConstruction(SceneObject target, bool construction)
    {
        target.UnderConstruction = construction;
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            MarkConstruction(children[i].Owner, construction);
    }
}
