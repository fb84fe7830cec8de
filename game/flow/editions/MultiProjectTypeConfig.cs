namespace Game;

/// <summary>The edition of this build, read once from its content.</summary>
public sealed class MultiProjectTypeConfig : DataAsset
{
    public const string configName = "MultiProjectTypeConfig";

    public static readonly IReadOnlyList<MultiProjectTypeEnum> ChineseProjectTypes = [MultiProjectTypeEnum.Harnuvo];

    private static MultiProjectTypeConfig? _instance;

    public MultiProjectTypeEnum projectType = MultiProjectTypeEnum.Unknown;

    private string? _projectName;

    /// <summary>Cached for the process. While none is found, every call searches again.</summary>
    public static MultiProjectTypeConfig? Instance
    {
        get
        {
            if (_instance == null)
                _instance = ContentStore.Load<MultiProjectTypeConfig>(configName);
            return _instance;
        }
    }

    /// <summary>The edition, which all edition rules check.</summary>
    public static MultiProjectTypeEnum MultiProjectType => Instance?.projectType ?? MultiProjectTypeEnum.Unknown;

    public static bool ItsChineseBuild => ChineseProjectTypes.Contains(MultiProjectType);

    /// <summary>For tools: the name in bold, as it was at the first call.</summary>
    public string ProjectName => _projectName ??= $"<b>{projectType}</b>";

    /// <summary>Does nothing, because a running game keeps its edition. Authoring tools call it.</summary>
    public void UpdateProjectType(MultiProjectTypeEnum type)
    {
    }
}
