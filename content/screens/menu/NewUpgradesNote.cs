using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Announces in the first menu of a new level that each level has its own upgrades. Otherwise players would think
/// that their upgrades are lost.
/// </summary>
internal sealed class NewUpgradesNote : Component
{
    public Label text = null!;

    protected override void OnFirstFrame()
    {
        if (IsNew)
        {
            text.UseNonLocalizedTextInput = false;
            text.LocalizedStringKey = "new_level_upgrades";
        }
    }

    private static bool IsNew
    {
        get
        {
            if (Car2DParameters.Instance is { } sideView)
                return sideView is { engineUpgradeIndex: > 0, engineUpgradeIndexPerLevel: 0, boostUpgradeIndexPerLevel: 0 };
            return CarParameterManager.Instance
                is
            {
                useUpgradesPerLevel: true,
                dontResetUpgradeLabel: false,
                engineUpgradeIndex: > 0,
                engineUpgradeIndexPerLevel: 0,
                tiresUpgradeIndexPerLevel: 0
            };
        }
    }
}
