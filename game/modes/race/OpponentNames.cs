using Zentrik.HyperCasual;

namespace Game;

/// <summary>Generates random opponents, and finds the flag of the player's own country.</summary>
public sealed class OpponentNames : BehaviourSingleton<OpponentNames>
{
    private const float Rare = 0.25f;

    /// <summary>Text file with the opponents' nicknames, one per line.</summary>
    public TextAsset? namesFile;

    /// <summary>Groups of opponents, by the part of the world that they come from. The first group is chosen most often.</summary>
    public FlagParams[] flagParams = [];

    /// <summary>The player's possible flags, by region. The first one is used if no region matches.</summary>
    public FlagRegion[] flagRegions =
    [
        new("Default", "DEFAULT"), new("United States", "US"), new("United Kingdom", "GB"),
        new("China", "CN"), new("China", "ZH"), new("China", "HK"), new("China", "zh_TW"), new("China", "zh_CN"),
        new("Denmark", "DK"), new("Netherlands", "NL"), new("Finland", "FI"), new("France", "FR"), new("Germany", "DE"),
        new("India", "HI"), new("India", "IN"), new("Indonesia", "ID"), new("Italy", "IT"),
        new("Japan", "JA"), new("Japan", "JP"), new("Korea", "KR"), new("Korea", "KO"), new("Malaysia", "MY"), new("Malaysia", "MS"),
        new("Norway", "NO"), new("Norway", "NN"), new("Poland", "PL"), new("Portugal", "PT"), new("Russia", "RU"), new("Spain", "ES"),
        new("Sweden", "SE"), new("Sweden", "SV"), new("Turkey", "TR"), new("Ukraine", "UA"), new("Ukraine", "UK"),
        new("Vietnam", "VN"), new("Vietnam", "VI"),
    ];

    private string[] names = [];
    private PlayerParamsClass op = new();
    private Sprite? rf;
    private bool isAwaked;

    public PlayerParamsClass opponentParams
    {
        get
        {
            SetUp();
            return op;
        }
    }

    public bool IsOpponentReady => opponentParams.IsReady;

    public Sprite? RegionFlag
    {
        get
        {
            if (rf == null)
                rf = FindRegion(Quorvex.GetDeviceRegion())?.flag;
            return rf.OrNone();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetUp();
    }

    private void SetUp()
    {
        if (isAwaked)
            return;
        isAwaked = true;
        names = namesFile.OrNone()?.Text.Split('\n') ?? [];
        op = GenerateOpponentParams();
    }

    /// <summary>Generates an opponent. Without an internet connection, the opponent has neither name nor flag.</summary>
    public PlayerParamsClass GenerateOpponentParams()
    {
        var made = new PlayerParamsClass();
        if (!DeviceFacts.NetworkReachable || flagParams.Length == 0)
            return made;
        var group = flagParams.Length > 1 && Chance.Value < Rare ? flagParams[Chance.Range(1, flagParams.Length)] : flagParams[0];
        made.flag = group.flags.Length == 0 ? null : group.flags[Chance.Range(0, group.flags.Length)];
        if (group.canOverrideNameByUSA && Chance.Value < Rare)
            group = flagParams[0];
        var line = Chance.Range(group.nameStartID, group.nameEndID);
        made.nick = (uint)line < (uint)names.Length ? names[line].Trim() : "";
        return made;
    }

    private FlagRegion? FindRegion(string region) =>
        Array.Find(flagRegions, entry => region.Length > 0 && entry.region.Equals(region, StringComparison.OrdinalIgnoreCase)) ??
        (flagRegions.Length > 0 ? flagRegions[0] : null);
}
