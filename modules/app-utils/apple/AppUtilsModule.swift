import ExpoModulesCore
import UIKit

public class AppUtilsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppUtils")

    Function("setAnimationsEnabled") { (isEnabled: Bool) in
      DispatchQueue.main.async {
        UIView.setAnimationsEnabled(isEnabled)
      }
    }
  }
}
