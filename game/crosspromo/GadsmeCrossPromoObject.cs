using Palvane.Localization;

namespace Game;

/// <summary>Shows another game of the publisher on a billboard without an advertiser.</summary>
public sealed class GadsmeCrossPromoObject : Component
{
    /// <summary>Gives the billboard the position and size of its content.</summary>
    public bool overrideTransValByContentVal = true;
    public SceneObject? crossPromoContent;
    public Collider? crossPromoCollider;
    public SpriteRenderer? icon;
    public LocalizedTextMesh? title;

    public DisplayAppEnumType DisplayApp { get; private set; } = DisplayAppEnumType.NONE;

    public void Initialize(DisplayAppCrossPromoInfo app)
    {
        crossPromoCollider.OrNone()?.Object.Layer = GadsmeBinding.GadsmeLayer;
        if (overrideTransValByContentVal && crossPromoContent != null)
        {
            Transform.Position = crossPromoContent.Transform.Position;
            Transform.Rotation = crossPromoContent.Transform.Rotation;
        }
        DisplayApp = app.AppEnumType;
        icon.OrNone()?.Sprite = app.AppIcon;
        title.OrNone()?.SetTextDirectly(app.AppName);
    }

    public void SetEnable(bool state)
    {
        crossPromoContent.OrNone()?.SetActive(state);
        crossPromoCollider.OrNone()?.Enabled = state;
    }
}
