namespace Game;

/// <summary>The edition of this build, read once from its content.</summary>
public sealed class MultiProjectTypeConfig : DataAsset
{
    public const string configName = "MultiProjectTypeConfig";

    public static readonly IReadOnlyList<MultiProjectTypeEnum> ChineseProjectTypes = [MultiProjectTypeEnum.Harnuvo];

    private static MultiProjectTypeConfig? _instance;

    public MultiProjectTypeEnum projectType = MultiProjectTypeEnum.Unknown;

    private string? _projectName;

    /// <summary>The settings asset of this edition. Cached once it is found; until then, every call searches for it.</summary>
    public static MultiProjectTypeConfig? Instance
    {
        get
        {
            if (_instance == null)
                _instance = ContentStore.Load<MultiProjectTypeConfig>(configName);
            return _instance;
        }
    }

    /// <summary>The edition of this build. All rules that apply only to some editions check this value.</summary>
    public static MultiProjectTypeEnum MultiProjectType => Instance?.projectType ?? MultiProjectTypeEnum.Unknown;

    public static bool ItsChineseBuild => ChineseProjectTypes.Contains(MultiProjectType);

    /// <summary>Name of the edition in bold, for tools. It doesn't change after the first call.</summary>
    public string ProjectName => _projectName ??= $"<b>{projectType}</b>";

    /// <summary>Does nothing, because a running game keeps its edition. Authoring tools call it.</summary>
    public void UpdateProjectType(MultiProjectTypeEnum type)
    {
    }
}
