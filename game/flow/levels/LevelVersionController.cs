namespace Game;

/// <summary>
/// Arranges a scene that several levels share. The current level's <see cref="LevelSelectController.LevelSettings.levelVersion"/>
/// determines which objects are visible and where they are.
/// </summary>
public sealed class LevelVersionController : Component
{
    public LevelVersionObject[] levelVersionObjects = [];
    public bool useLevelUpgradesVersionObject;
    public LevelUpgradesVersions levelUpgradesVersionObject = new();

    protected override void OnCreated()
    {
        var version = LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0;
        foreach (var entry in levelVersionObjects)
            entry.LoadVersion(version);
        if (useLevelUpgradesVersionObject)
            levelUpgradesVersionObject.LoadVersion(version);
    }

    /// <summary>An object, and its position and rotation in each version of the level.</summary>
    public sealed class LevelVersionObject
    {
        public SceneObject? gObject;
        public List<bool> versionActiveSelf = [];
        public List<Vector3> versionPositions = [];
        public List<Vector3> versionLocalScale = [];

        /// <summary>World rotation in each version, in degrees.</summary>
        public List<Vector3> versionEulerRotation = [];

        /// <summary>
        /// Moves the object to its position and rotation in this version of the level. Values that this version does not have stay
        /// unchanged.
        /// </summary>
        public void LoadVersion(int version)
        {
            if (gObject == null || version < 0 || version >= versionPositions.Count)
                return;
            gObject.Transform.Position = versionPositions[version];
            if (version >= versionLocalScale.Count)
                return;
            gObject.Transform.LocalScale = versionLocalScale[version];
            if (version >= versionEulerRotation.Count)
                return;
            gObject.Transform.Euler = versionEulerRotation[version];
            if (version < versionActiveSelf.Count)
                gObject.SetActive(versionActiveSelf[version]);
        }

        /// <summary>Adds missing entries to the lists, up to the given version. For level builders.</summary>
        public void PrepareTables(int version)
        {
            Grow(versionActiveSelf, version);
            Grow(versionPositions, version);
            Grow(versionLocalScale, version);
            Grow(versionEulerRotation, version);
        }

        /// <summary>Stores the object's current position and rotation for this version of the level. For level builders.</summary>
        public void SaveVersion(int version)
        {
            if (gObject == null)
                return;
            PrepareTables(version);
            versionPositions[version] = gObject.Transform.Position;
            versionLocalScale[version] = gObject.Transform.LocalScale;
            versionEulerRotation[version] = gObject.Transform.Euler;
            versionActiveSelf[version] = gObject.ActiveSelf;
        }

        private static void Grow<T>(List<T> table, int version) where T : struct
        {
            while (table.Count <= version)
                table.Add(default);
        }
    }
}
