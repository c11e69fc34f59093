namespace Game.App.Texts;

/// <summary>The keys of texts that code puts into dialogs. Each has its text in content/texts/Txt_CommonKey.csv.</summary>
public enum LocalizationKey
{
    KEY_BACK_KEY_IS_NOT_WORK,
    KEY_EXIT,
    KEY_RETRY,
    KEY_QUIT,
    KEY_STAY,
    KEY_MAINTENANCE_TITLE,
    KEY_MAINTENANCE_BODY,
    KEY_TABLES_LOST_TITLE,
    KEY_TABLES_LOST_BODY,
    KEY_PLAY_ANYWAY,
    KEY_RATE_POPUP_TITLE,
    KEY_RATE_POPUP_INFO,
    KEY_RATE_POPUP_BTNRATE,
    KEY_RATE_POPUP_BTNPOSTPONE,
    KEY_UPDATE_TITLE,
    KEY_UPDATE_BODY,
    KEY_SAVED_MATCH_LOST_TITLE,
    KEY_SAVED_MATCH_LOST_BODY,
    KEY_START_ANEW,
}
