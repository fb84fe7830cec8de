namespace GameContent;

/// <summary>The popup for questions and messages.</summary>
internal static class QuestionScreen
{
    public static void Build(SceneObject canvas)
    {
        var popup = Ui.Group(canvas, "QuestionPopup", Place.Fill()).Add<QuestionPopup>();
        popup.guiImageAnims = [ScreenLook.Dimmer(popup.Object)];
        var card = Ui.Box(popup.Object, "Card", Place.Middle(0, 0, 860, 620), ScreenLook.Card).Object;
        popup.guiRectAnims = [ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down)];
        popup.titleText = ScreenLook.Text(card, "Title", Place.Top(0, 60, 780, 110), "", 84, outline: 8);
        popup.messageText = ScreenLook.Text(card, "Message", Place.Middle(0, 20, 760, 200), "", 50);
        popup.messageText.HorizontalOverflow = HorizontalOverflow.Wrap;
        // The buttons are in a row that centres them, so that a single button is in the middle.
        var buttons = Ui.Row(card, "Buttons", Place.Bottom(0, 50, 760, 150), spacing: 40).Object;
        var ok = ScreenLook.Button(buttons, "Ok", Place.Sized(360, 150), "", ScreenLook.Green);
        var cancel = ScreenLook.Button(buttons, "Cancel", Place.Sized(360, 150), "", ScreenLook.Track);
        // The device's back key answers the question instead of closing the screen behind it. If there is a cancel button, the key presses
        // that button.
        ok.Object.Add<BackButtonHandler>();
        cancel.Object.Add<BackButtonHandler>();
        popup.cancelText = cancel.Below<UiText>();
        popup.okText = ok.Below<UiText>();
        popup.buttonCancelContent = cancel.Object;
        popup.buttonOkContent = ok.Object;
    }
}
