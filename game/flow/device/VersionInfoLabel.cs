using System.Globalization;
using Zentrik.HyperCasual;

namespace Game;

/// <summary>Shows the version of the build on this object's text.</summary>
public sealed class VersionInfoLabel : Component
{
    public bool upperCase;

    /// <summary>Whether a second line shows the version of the publisher's services.</summary>
    public bool addVersionQuorvex = true;

    protected override void OnFirstFrame()
    {
        var text = $"{VersionInfo.VersionString} ({VersionInfo.BuildVersionString})";
        if (addVersionQuorvex)
            text += "\n" + QuorvexVersion.Version;
        if (upperCase)
            text = text.ToUpper(CultureInfo.CurrentCulture);
        if (Get<UiText>() is { } shown)
            shown.Text = text;
        else if (Get<TextMesh>() is { } mesh)
            mesh.Text = text;
    }
}
