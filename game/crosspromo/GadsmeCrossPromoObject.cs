using Palvane.Localization;

namespace Game;

/// <summary>Another game of the publisher on a billboard that no advertiser has taken.</summary>
public sealed class GadsmeCrossPromoObject : Component
{
    /// <summary>The billboard takes the place of its content.</summary>
    public bool overrideTransValByContentVal = true;
    public SceneObject? crossPromoContent;
    public Collider? crossPromoCollider;
    public SpriteRenderer? icon;
    public LocalizedTextMesh? title;

    public DisplayAppEnumType DisplayApp { get; private set; } = DisplayAppEnumType.NONE;

    public void Initialize(DisplayAppCrossPromoInfo app)
    {
        if (crossPromoCollider != null)
            crossPromoCollider.Object.Layer = GadsmeBinding.GadsmeLayer;
        if (overrideTransValByContentVal && crossPromoContent != null)
        {
            Transform.Position = crossPromoContent.Transform.Position;
            Transform.Rotation = crossPromoContent.Transform.Rotation;
        }
        DisplayApp = app.AppEnumType;
        if (icon != null)
            icon.Sprite = app.AppIcon;
        if (title != null)
            title.SetTextDirectly(app.AppName);
    }

    public void SetEnable(bool state)
    {
        if (crossPromoContent != null)
            crossPromoContent.SetActive(state);
        if (crossPromoCollider != null)
            crossPromoCollider.Enabled = state;
    }
}
