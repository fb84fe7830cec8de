namespace Game;

/// <summary>The edition of this build, read once from its content.</summary>
public sealed class MultiProjectTypeConfig : DataAsset
{
    public const string configName = "MultiProjectTypeConfig";

    public static readonly IReadOnlyList<MultiProjectTypeEnum> ChineseProjectTypes = [MultiProjectTypeEnum.Harnuvo];

    private static MultiProjectTypeConfig? _instance;

    public MultiProjectTypeEnum projectType = MultiProjectTypeEnum.Unknown;

    private string? _projectName;

    /// <summary>Held for the process; while none is found every call looks again.</summary>
    public static MultiProjectTypeConfig? Instance
    {
        get
        {
            if (_instance == null)
                _instance = ContentStore.Load<MultiProjectTypeConfig>(configName);
            return _instance;
        }
    }

    /// <summary>The switch that all edition rules read.</summary>
    public static MultiProjectTypeEnum MultiProjectType => Instance?.projectType ?? MultiProjectTypeEnum.Unknown;

    public static bool ItsChineseBuild => ChineseProjectTypes.Contains(MultiProjectType);

    /// <summary>For tools: the name in bold, as it was at the first call.</summary>
    public string ProjectName => _projectName ??= $"<b>{projectType}</b>";

    /// <summary>A hook of the authoring tools; the running game keeps its edition.</summary>
    public void UpdateProjectType(MultiProjectTypeEnum type)
    {
    }
}
