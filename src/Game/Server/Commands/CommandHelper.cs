using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>Carries out what the support has queued for this player, one command after the other.</summary>
public static partial class CommandHelper
{
    /// <summary>The commands that are done. The server sends one again when it has missed the word of that.</summary>
    private const string DoneKey = "dci";

    private const int MaxDoneCommands = 100;

    private static readonly PerGame<bool> _isForceReload = new();

    /// <param name="callback">True when the game must be loaded anew.</param>
    public static void ExecRemoteCommands(Callback<bool> callback)
    {
        if (!RemoteConfig.RemoteCommandEnabled)
        {
            callback(false);
            return;
        }
        var scene = Game.Current.Scenes.Active;
        var endWaiting = Waiting.ShowSoon();
        ServerHelper.GetCommands(commands =>
        {
            endWaiting();
            _isForceReload.Value = false;
            // The player may be in a level by now; the commands keep until the next start.
            if (commands is null || Game.Current.Scenes.Active != scene)
                callback(false);
            else
                ExecCommands(commands, 0, () => callback(_isForceReload.Value));
        });
    }

    public static void ExecCommands(List<RemoteCommandData> commandDatas, int index, Callback callback)
    {
        if (index >= commandDatas.Count)
        {
            callback();
            return;
        }
        var userID = ServerHelper.UserID;
        ExecCommand(commandDatas[index], isSuccess =>
        {
            if (isSuccess)
                ServerHelper.SetCommandExecuted(commandDatas[index].CommandID);
            // The rest was meant for the player who has just been cleared.
            ExecCommands(commandDatas, ServerHelper.UserID == userID ? index + 1 : commandDatas.Count, callback);
        });
    }

    public static void ExecCommand(RemoteCommandData commandData, Callback<bool> callback)
    {
        if (commandData.Command.Length == 0)
            callback(false);
        else if (DoneCommands.Contains(Uri.EscapeDataString(commandData.CommandID)))
            callback(true);
        else if (GetCriticalCommand(commandData.Command, out var type, out _))
            ExecCriticalCommand(commandData, type, callback);
        else
            ExecEntries(commandData, callback);
    }

    private static void ExecEntries(RemoteCommandData commandData, Callback<bool> callback)
    {
        var items = new List<ItemData>();
        var effects = ParseCommands(commandData.Command, items);
        var button = items.Count > 0 ? TextID.Text_Command_Claim : TextID.Text_Button_Ok;
        ShowMessage(commandData.Title, commandData.Message, TextManager.GetText(button), () =>
        {
            // The popup books the items at once. All the rest goes into the same moment, should the window be closed on it.
            effects?.Invoke();
            if (items.Count > 0)
                PanelHelper.ShowReward(items, () => callback(true));
            MarkDone(commandData.CommandID);
            if (items.Count == 0)
                callback(true);
        });
    }

    /// <summary>Clearing is the deletion of the account. To take over another player's values is always refused.</summary>
    private static void ExecCriticalCommand(RemoteCommandData commandData, CommandType type, Callback<bool> callback)
    {
        var yes = TextManager.GetText(type == CommandType.ClearUserData ? TextID.Text_Command_Clear : TextID.Text_Command_Override);
        ShowConfirm(commandData.Title, commandData.Message, yes, TextManager.GetText(TextID.Text_Command_Cancel), isConfirmed =>
        {
            if (!isConfirmed || type != CommandType.ClearUserData)
            {
                callback(false);
                return;
            }
            DeleteDataEntry.Delete(isDeleted =>
            {
                _isForceReload.Value |= isDeleted;
                callback(isDeleted);
            });
        });
    }

    private static string[] DoneCommands
        => LocalPrefs.GetString(DoneKey).Split(JsonHelper.ItemSeparator, StringSplitOptions.RemoveEmptyEntries);

    private static void MarkDone(string commandID)
    {
        var done = DoneCommands.Append(Uri.EscapeDataString(commandID)).TakeLast(MaxDoneCommands);
        LocalPrefs.SetString(DoneKey, string.Join(JsonHelper.ItemSeparator, done));
        PanelReward.SaveWithOlderGame();
        Preferences.Save();
    }

    /// <param name="callback">False also when the popup is closed.</param>
    public static void ShowConfirm(string title, string message, string yesText, string noText, Callback<bool> callback)
        => PanelHelper.ShowPopupConfirmOption(title, message, () => callback(false), () => callback(true),
            noText, yesText, () => callback(false));

    /// <summary>Only its button ends it. An empty message shows nothing.</summary>
    public static void ShowMessage(string title, string message, string okText, Callback callback)
    {
        if (message.Length > 0 && PanelHelper.ShowPopupConfirm(title, message, okText, callback) is BasePopup popup)
            popup.DisableButtonClose(canClose: false);
        else
            callback();
    }
}
